import { hashKey } from '@tanstack/react-query';
import type { UseFormReturn } from 'react-hook-form';

import type { ReleaseDraft, ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';

export const isSameValue = (one: unknown, other: unknown): boolean =>
  hashKey([one]) === hashKey([other]);

/** What a save sent, and what the server holds since then. */
export type SavedValues = { sent: ReleaseEditorValues; saved: ReleaseEditorValues };

/** Makes what the server holds the form's clean state. What changed since the sending stays a change. */
export function settleForm(
  form: Pick<
    UseFormReturn<ReleaseEditorValues, unknown, ReleaseDraft>,
    'getValues' | 'setValue' | 'reset'
  >,
  { sent, saved }: SavedValues,
): void {
  const { tracks, ...now } = form.getValues();
  if (isSameValue(now.cover, sent.cover)) form.setValue('cover', saved.cover);
  if (isSameValue(now.coverNotes, sent.coverNotes)) form.setValue('coverNotes', saved.coverNotes);
  form.setValue('coverImageKey', saved.coverImageKey);
  if (isSameValue(now.releaseVideo, sent.releaseVideo)) {
    form.setValue('releaseVideo', saved.releaseVideo);
  }
  tracks.forEach(({ trackId, clip }, index) => {
    const position = sent.tracks.findIndex((track) => track.trackId === trackId);
    const savedClip = saved.tracks[position]?.clip;
    if (savedClip && isSameValue(clip, sent.tracks[position]?.clip)) {
      form.setValue(`tracks.${index}.clip`, savedClip);
    }
  });
  form.reset(saved, { keepValues: true });
}
