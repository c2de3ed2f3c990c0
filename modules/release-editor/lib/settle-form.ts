import { hashKey } from '@tanstack/react-query';

import type { EditorForm } from '@/modules/release-editor/lib/editor-work';
import type { ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';
import type { DraftSaveResult } from '@/modules/release-editor/lib/save-release-draft';
import { useTrackAudioStore } from '@/modules/release-editor/lib/track-audio-store';
import { settleSavedVideos } from '@/modules/release-editor/lib/video-save';
import { discardCachedFile } from '@/shared/lib/picker-files';

export const isSameValue = (one: unknown, other: unknown): boolean =>
  hashKey([one]) === hashKey([other]);

type SentSave = { sent: ReleaseEditorValues; result: DraftSaveResult };

/**
 * Makes what the server holds the form's clean state. What changed since the sending stays a change.
 * Yields the values of before.
 */
export function settleForm(
  { getValues, setValue, reset }: Pick<EditorForm, 'getValues' | 'setValue' | 'reset'>,
  { sent, result: { coverImageKey, videoReport } }: SentSave,
): ReleaseEditorValues {
  const before = structuredClone(getValues());
  const saved: ReleaseEditorValues = {
    ...settleSavedVideos(sent, videoReport),
    cover: null,
    coverNotes: [],
    coverImageKey: coverImageKey ?? sent.coverImageKey,
  };

  if (isSameValue(before.cover, sent.cover)) setValue('cover', null);
  if (isSameValue(before.coverNotes, sent.coverNotes)) setValue('coverNotes', []);
  setValue('coverImageKey', saved.coverImageKey);
  if (isSameValue(before.releaseVideo, sent.releaseVideo)) {
    setValue('releaseVideo', saved.releaseVideo);
  }
  before.tracks.forEach(({ trackId, clip }, index) => {
    const position = sent.tracks.findIndex((track) => track.trackId === trackId);
    const savedClip = saved.tracks[position]?.clip;
    if (savedClip && isSameValue(clip, sent.tracks[position]?.clip)) {
      setValue(`tracks.${index}.clip`, savedClip);
    }
  });
  reset(saved, { keepValues: true });

  useTrackAudioStore.getState().settleSavedTracks();
  if (sent.cover) discardCachedFile(sent.cover.uri);
  return before;
}
