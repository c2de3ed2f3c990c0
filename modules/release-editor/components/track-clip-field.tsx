/*
 * Lets a track carry an optional video with its cover. The field has three forms: a caption or
 * nothing when videos are locked, an invitation to add a clip while it is closed, and the full
 * editor once it is open. In the editor, the cover can be a picked picture or a frame of the
 * video, and the frame is offered only when the known dimensions allow it. The clip hook owns the
 * values and actions; the editor adds only the state of the frame sheet.
 */
import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ClipFrameSheet } from '@/modules/release-editor/components/clip-frame-sheet';
import { OpenVideoHeader } from '@/modules/release-editor/components/open-video-header';
import { PicturePreview } from '@/modules/release-editor/components/picture-preview';
import { VideoFileField } from '@/modules/release-editor/components/video-file-field';
import { clipFrameFits } from '@/modules/release-editor/lib/clip-cover';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { useTrackClip } from '@/modules/release-editor/lib/track-clip';
import { getShownVideo, type TrackClipValue } from '@/modules/release-editor/lib/video-form';
import { CLIP_HELP } from '@/modules/release-editor/lib/video-help';
import { useVideoPreview } from '@/modules/release-editor/lib/video-preview';
import {
  isVideoUploading,
  useVideoUploadStore,
} from '@/modules/release-editor/lib/video-upload-store';
import { PremoderationNote } from '@/modules/releases/components/premoderation-note';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FilePickField } from '@/shared/ui/file-pick-field';
import { ImageIcon } from '@/shared/ui/icons/image-icon';
import { ImagePlusIcon } from '@/shared/ui/icons/image-plus-icon';
import { VideoIcon } from '@/shared/ui/icons/video-icon';
import { OptionalAddCard } from '@/shared/ui/optional-add';
import { QuietChip } from '@/shared/ui/quiet-chip';

/** The video that may go with a track. */
export function TrackClipField({ index }: { index: number }) {
  const trackClip = useTrackClip(index);
  const { videosLockedReason } = useReleaseLocks();
  const { clip } = trackClip;

  // The lock is tested before isOpen, so a locked release never reaches the editor. A saved clip
  // is still mentioned along with the reason, while an unsaved one leaves nothing on screen.
  if (videosLockedReason) {
    if (!clip.saved) return null;
    return (
      <AppText variant="caption" tone="tertiary">
        {`К треку прикреплён клип. ${videosLockedReason}`}
      </AppText>
    );
  }
  if (!clip.isOpen) {
    return (
      <OptionalAddCard
        icon={VideoIcon}
        title="Добавить клип"
        hint="Необязательно. Понадобятся видео и обложка к нему"
        onPress={trackClip.open}
      />
    );
  }
  // The editor is a separate component, so its preview lookup and sheet state exist only while the
  // clip is open.
  return <OpenClip {...trackClip} />;
}

/** What can be told of the clip, also while it is on its way. */
function useClipFacts(trackId: string, clip: TrackClipValue) {
  // Picks this track's attempt by its id and passes on only its uri, and only while the upload is
  // running.
  const uploadingUri = useVideoUploadStore(({ attempts: { [trackId]: attempt } }) =>
    isVideoUploading(attempt) ? attempt?.uri : null,
  );
  // The file being uploaded goes first, so its facts are known before it becomes the clip's value.
  // After that comes the video getShownVideo finds, if it has a uri.
  const uri = uploadingUri ?? getShownVideo(clip)?.uri ?? null;
  const { meta } = useVideoPreview({ uri, sizeBytes: null });
  // A width of 0 is treated as unknown dimensions, which keeps such a video from being judged too
  // small.
  return { uri, meta: meta && meta.width > 0 ? meta : null };
}

/**
 * Taken from the sheet's own props, so the stored values can be spread into it and stay in step
 * with what it accepts.
 */
type FramedClip = Pick<ComponentProps<typeof ClipFrameSheet>, 'videoUri' | 'durationSeconds'>;

function OpenClip({ trackId, clip, coverProblem, ...actions }: ReturnType<typeof useTrackClip>) {
  const { uri, meta } = useClipFacts(trackId, clip);
  // Its frames can be taken although the upload has failed since.
  const [framedClip, setFramedClip] = useState<FramedClip | null>(null);
  // False also while the dimensions are unknown. For that reason the note about a small clip tests
  // meta separately.
  const isFrameFit = meta !== null && clipFrameFits(meta);
  // A newly picked cover and one saved earlier both count.
  const hasCover = Boolean(clip.cover ?? clip.savedCoverUri);

  // Unknown dimensions bring neither the frame chip nor the size note. A fitting video brings the
  // chip, even if a cover exists, so the cover can be replaced. An unfitting one brings the note
  // only while there is no cover. Removal is offered just for a newly picked cover; a saved one
  // can be replaced here but not removed.
  return (
    <View style={styles.field}>
      <OpenVideoHeader
        label="Клип"
        help={CLIP_HELP}
        removeLabel="Убрать клип"
        onRemove={actions.remove}
      />
      <Zone caption="Видео">
        <VideoFileField
          kind="clip"
          slot={trackId}
          video={clip}
          onUploaded={actions.setUpload}
          onRemoveUpload={() => actions.setUpload(null)}
        />
      </Zone>
      <Zone caption="Обложка">
        <FilePickField
          icon={ImagePlusIcon}
          title="Нажмите, чтобы выбрать обложку"
          hint="JPEG, PNG, WebP или AVIF до 20 МБ"
          file={describeCover(clip)}
          onPick={actions.chooseCover}
          onRemove={clip.cover ? actions.removeCover : undefined}
        />
      </Zone>
      {uri && isFrameFit ? (
        <QuietChip
          isInline
          icon={ImageIcon}
          label="Взять кадр из клипа"
          onPress={() => setFramedClip({ videoUri: uri, durationSeconds: meta.durationSeconds })}
          style={styles.frameChip}
        />
      ) : null}
      {coverProblem ? (
        <PremoderationNote note={{ severity: 'error', message: coverProblem }} />
      ) : null}
      {meta && !isFrameFit && !hasCover ? (
        <PremoderationNote
          note={{
            severity: 'hint',
            message:
              'Клип меньше 1920×1080, поэтому кадр из него не подойдёт для обложки. Загрузите картинку',
          }}
        />
      ) : null}
      {framedClip ? (
        <ClipFrameSheet
          {...framedClip}
          onPick={actions.setCover}
          onClose={() => setFramedClip(null)}
        />
      ) : null}
    </View>
  );
}

const Zone = ({ caption, children }: { caption: string; children: ReactNode }) => (
  <View style={styles.zone}>
    <AppText variant="caption" tone="tertiary">
      {caption}
    </AppText>
    {children}
  </View>
);

/**
 * A new cover takes precedence over the saved one in both name and picture. The saved one has no
 * file name here, so it gets a general label. Null leaves the picker empty.
 */
function describeCover({ cover, savedCoverUri }: TrackClipValue) {
  if (!cover && !savedCoverUri) return null;
  return {
    name: cover?.fileName ?? 'Текущая обложка',
    hint: 'Её видно до запуска клипа',
    preview: <PicturePreview imageKey={cover?.uri ?? savedCoverUri} />,
  };
}

const styles = StyleSheet.create({
  field: { gap: SPACE.md },
  zone: { gap: SPACE.sm },
  frameChip: { alignSelf: 'flex-start' },
});
