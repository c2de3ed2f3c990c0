import type { EditorForm } from '@/modules/release-editor/lib/editor-work';
import type { ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';
import type { DraftSaveResult } from '@/modules/release-editor/lib/save-release-draft';
import { useTrackAudioStore } from '@/modules/release-editor/lib/track-audio-store';
import {
  rebaseClip,
  rebaseVideo,
  settleSavedVideos,
} from '@/modules/release-editor/lib/video-save';
import { isSameValue } from '@/shared/lib/is-same-value';
import { discardCachedFile, keepCachedFile } from '@/shared/lib/picker-files';

type SentSave = { sent: ReleaseEditorValues; result: DraftSaveResult };

/**
 * Makes what the server holds the form's clean state. What changed since the sending stays a change,
 * and so does what didn't arrive.
 */
export function settleForm(
  { getValues, setValue, reset }: Pick<EditorForm, 'getValues' | 'setValue' | 'reset'>,
  { sent, result: { coverImageKey, videoReport } }: SentSave,
): void {
  const before = getValues();
  const saved: ReleaseEditorValues = {
    ...settleSavedVideos(sent, videoReport),
    cover: null,
    // A refusal that nobody has read yet stays, and is nothing that a save could send.
    coverNotes: isSameValue(before.coverNotes, sent.coverNotes) ? [] : before.coverNotes,
    coverImageKey: coverImageKey ?? sent.coverImageKey,
  };

  if (isSameValue(before.cover, sent.cover)) setValue('cover', null);
  setValue('coverNotes', saved.coverNotes);
  setValue('coverImageKey', saved.coverImageKey);
  const settledVideo = { ...saved.releaseVideo, isSaved: videoReport.isReleaseVideoSaved };
  setValue('releaseVideo', rebaseVideo(before.releaseVideo, sent.releaseVideo, settledVideo));
  before.tracks.forEach(({ trackId, clip }, index) => {
    const place = sent.tracks.findIndex((track) => track.trackId === trackId);
    const [sentTrack, savedTrack] = [sent.tracks[place], saved.tracks[place]];
    if (!sentTrack || !savedTrack) return;
    const isSaved = !videoReport.unsavedClipTrackIds.includes(trackId);
    const settledClip = { ...savedTrack.clip, isSaved };
    setValue(`tracks.${index}.clip`, rebaseClip(clip, sentTrack.clip, settledClip));
    const { savedCoverUri: replaced } = sentTrack.clip;
    const { savedCoverUri: shown } = savedTrack.clip;
    // The field shows it again once a newer one is taken back.
    if (shown) keepCachedFile(shown);
    if (replaced && replaced !== shown) discardCachedFile(replaced);
  });
  reset(saved, { keepValues: true });

  useTrackAudioStore.getState().settleSavedTracks(before.tracks.map(({ trackId }) => trackId));
  if (sent.cover) discardCachedFile(sent.cover.uri);
}
