import type { TrackClipValue } from '@/modules/release-editor/lib/video-form';
import { discardCachedFile } from '@/shared/lib/picker-files';

/** By track: the newest cover that is being made for its clip. */
const choices = new Map<string, object>();

/** Yields whether the clip still waits for the cover that is being made from now on. */
export function beginCoverChoice(trackId: string): () => boolean {
  const choice = {};
  choices.set(trackId, choice);
  return () => choices.get(trackId) === choice;
}

export const isCoverBeingMade = (trackId: string): boolean => choices.has(trackId);

export const dropCoverChoice = (trackId: string) => void choices.delete(trackId);

/** For a track that goes: nothing that was made for its clip stays behind. */
export function clearClipCovers(trackId: string, { cover, savedCoverUri }: TrackClipValue): void {
  dropCoverChoice(trackId);
  if (cover) discardCachedFile(cover.uri);
  if (savedCoverUri) discardCachedFile(savedCoverUri);
}
