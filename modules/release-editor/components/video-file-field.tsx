/*
 * Shows one video of a release or a track through its whole life: picking, uploading, failing,
 * being uploaded and being saved. The upload attempt and the form's value are merged into a single
 * ShownVideo, from which the file row, the preview and the viewer are fed. An attempt under way or
 * failed hides the form's video until it is dropped, whereas a rejected one only adds a note
 * below. Finished uploads reach the parent through onUploaded, and removal through onRemoveUpload.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MediaPlayIcon } from '@/modules/release-editor/components/media-play-icon';
import { VideoViewer } from '@/modules/release-editor/components/video-viewer';
import {
  getShownVideo,
  type ReleaseVideoValue,
  type TrackClipValue,
  type VideoUpload,
} from '@/modules/release-editor/lib/video-form';
import { useVideoPreview } from '@/modules/release-editor/lib/video-preview';
import {
  describeResolutionWarning,
  describeVideoDetails,
  formatVideoSize,
  type VideoKind,
} from '@/modules/release-editor/lib/video-rules';
import { useVideoUpload } from '@/modules/release-editor/lib/video-slot-upload';
import type { VideoUploadAttempt } from '@/modules/release-editor/lib/video-upload-store';
import { PremoderationNote } from '@/modules/releases/components/premoderation-note';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { FilePickField } from '@/shared/ui/file-pick-field';
import { VideoIcon } from '@/shared/ui/icons/video-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';

/**
 * The wording per kind of video. The saved text is used when no details are known, and savedName
 * when the video has no file name.
 */
const TEXTS: Record<
  VideoKind,
  { hint: string; uploaded: string; saved: string; savedName: string }
> = {
  album: {
    hint: '.mov до 5 ГБ',
    uploaded: 'Загружено',
    saved: 'Прикреплено к релизу',
    savedName: 'Текущее видео',
  },
  clip: {
    hint: '.mov, .mp4 или .avi до 5 ГБ',
    uploaded: 'Загружен',
    saved: 'Прикреплён к треку',
    savedName: 'Текущий клип',
  },
};

/**
 * One shape for a video that is on its way and for one that the form already holds.
 */
type ShownVideo = {
  uri: string | null;
  name: string;
  sizeBytes: number | null;
  /**
   * The form's video is "uploaded" while its value carries an upload, and "saved" otherwise.
   */
  state: 'uploading' | 'failed' | 'uploaded' | 'saved';
  /**
   * A share from 0 to 1, read only while the state is "uploading".
   */
  progress: number;
};

function findShownVideo(
  kind: VideoKind,
  attempt: VideoUploadAttempt | null,
  value: ReleaseVideoValue,
): ShownVideo | null {
  // A rejected file never replaces what was there: the form's video, if any, stays in the row.
  if (attempt && attempt.stage !== 'rejected') {
    // With "rejected" ruled out, the stage serves as the state directly, so a new stage in the
    // store needs its place in ShownVideo and describeState too.
    const { uri, fileName: name, sizeBytes, stage: state, progress } = attempt;
    return { uri, name, sizeBytes, state, progress };
  }
  const video = getShownVideo(value);
  if (!video) return null;
  const { uri, fileName, sizeBytes } = video;
  const name = fileName ?? TEXTS[kind].savedName;
  return { uri, name, sizeBytes, state: value.upload ? 'uploaded' : 'saved', progress: 1 };
}

function describeState(
  kind: VideoKind,
  { state, progress, sizeBytes }: ShownVideo,
  details: string,
): string {
  const { uploaded, saved } = TEXTS[kind];
  // Rounded down so that 100% isn't shown early: 0.999 gives 99%.
  if (state === 'uploading') return `Загружаем… ${Math.floor(progress * 100)}%`;
  if (state === 'failed') return 'Не удалось загрузить. Нажмите, чтобы выбрать файл снова';
  if (state === 'saved') return details || saved;
  // The details from the preview are preferred; until they are known, the size stands in for them.
  return `${uploaded} · ${details || formatVideoSize(sizeBytes ?? 0)}`;
}

type VideoFileFieldProps = {
  kind: VideoKind;
  /** The upload's place: the release's own, or the id of the clip's track. */
  slot: string;
  /**
   * Both kinds of value are read in the same way, through getShownVideo and the upload field.
   */
  video: ReleaseVideoValue | TrackClipValue;
  onUploaded: (upload: VideoUpload) => void;
  onRemoveUpload: () => void;
};

/** Picks, uploads and shows one video. */
export function VideoFileField({
  kind,
  slot,
  video,
  onUploaded,
  onRemoveUpload,
}: VideoFileFieldProps) {
  const { attempt, chooseVideo, dropAttempt } = useVideoUpload({ slot, kind, onUploaded });
  const shown = findShownVideo(kind, attempt, video);
  // A hook has to run on every render, so with nothing to show it is called with nulls.
  const preview = useVideoPreview({ uri: shown?.uri ?? null, sizeBytes: shown?.sizeBytes ?? null });
  // Whatever becomes of the video meanwhile, its viewer stays until it is closed.
  const [watched, setWatched] = useState<{ uri: string; fileName: string } | null>(null);

  // An unfinished video exists only as an attempt. Removing it drops the attempt alone and brings
  // the form's earlier video back into view; removing a finished one also clears the upload in the
  // form. A saved video with no new upload gets no remove action.
  const isUnfinished = shown?.state === 'uploading' || shown?.state === 'failed';
  const remove = () => {
    dropAttempt();
    if (!isUnfinished) onRemoveUpload();
  };
  const warning = describeResolutionWarning(kind, preview.meta);
  // Present only when the preview is playable and there is an address. Pressing the chip copies it
  // into the watched state, which later renders don't touch.
  const film = preview.isPlayable && shown?.uri ? { uri: shown.uri, fileName: shown.name } : null;

  return (
    <View style={styles.field}>
      <FilePickField
        icon={VideoIcon}
        title="Нажмите, чтобы выбрать видео"
        hint={TEXTS[kind].hint}
        file={
          shown && {
            name: shown.name,
            hint: describeState(kind, shown, describeVideoDetails(preview)),
            preview: preview.thumbnail ? (
              <Image source={preview.thumbnail} contentFit="cover" style={styles.thumbnail} />
            ) : undefined,
          }
        }
        onPick={chooseVideo}
        onRemove={isUnfinished || video.upload ? remove : undefined}
      />
      {attempt?.errorMessage ? (
        <PremoderationNote note={{ severity: 'error', message: describeFailure(attempt) }} />
      ) : null}
      {warning ? <PremoderationNote note={{ severity: 'warn', message: warning }} /> : null}
      {film ? (
        <QuietChip
          isInline
          icon={MediaPlayIcon}
          label="Смотреть"
          onPress={() => setWatched(film)}
          style={styles.watch}
        />
      ) : null}
      {watched ? <VideoViewer {...watched} onClose={() => setWatched(null)} /> : null}
    </View>
  );
}

/** A refused file is no longer shown above, so its note names it. */
const describeFailure = ({ stage, fileName, errorMessage }: VideoUploadAttempt) =>
  stage === 'rejected' ? `${fileName}: ${errorMessage}` : `${errorMessage}`;

const styles = StyleSheet.create({
  field: { gap: SPACE.sm },
  thumbnail: { width: 44, height: 44, borderRadius: RADIUS.sm },
  watch: { alignSelf: 'flex-start' },
});
