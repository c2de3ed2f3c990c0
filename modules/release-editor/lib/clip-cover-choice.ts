import { create } from 'zustand';

import type { TrackClipValue } from '@/modules/release-editor/lib/video-form';
import { discardCachedFile } from '@/shared/lib/picker-files';

/** A cover that is being made, or why none could be made. */
type CoverChoice = { problem: string | null };

/** By track: what was chosen last as the cover of its clip. */
const useCoverChoices = create<Record<string, CoverChoice | undefined>>(() => ({}));

/** Yields whether the clip still waits for the cover that is being made from now on. */
export function beginCoverChoice(trackId: string): () => boolean {
  const choice = { problem: null };
  useCoverChoices.setState({ [trackId]: choice });
  return () => useCoverChoices.getState()[trackId] === choice;
}

export const refuseCoverChoice = (trackId: string, problem: string): void =>
  useCoverChoices.setState({ [trackId]: { problem } });

export const dropCoverChoice = (trackId: string): void =>
  useCoverChoices.setState({ [trackId]: undefined });

export const isCoverBeingMade = (trackId: string): boolean =>
  useCoverChoices.getState()[trackId]?.problem === null;

export const watchCoverChoices = useCoverChoices.subscribe;

export const useCoverProblem = (trackId: string): string | null =>
  useCoverChoices(({ [trackId]: choice }) => choice?.problem ?? null);

export const listRefusedCovers = (trackIds: readonly string[]): CoverChoice[] =>
  trackIds.flatMap((trackId) => {
    const choice = useCoverChoices.getState()[trackId];
    return choice?.problem ? [choice] : [];
  });

/** For a track that goes: nothing that was made for its clip stays behind. */
export function clearClipCovers(trackId: string, { cover, savedCoverUri }: TrackClipValue): void {
  dropCoverChoice(trackId);
  if (cover) discardCachedFile(cover.uri);
  if (savedCoverUri) discardCachedFile(savedCoverUri);
}
