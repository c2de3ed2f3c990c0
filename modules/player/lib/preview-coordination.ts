/** Ends a preview. It may be called again after the preview has ended. */
type StopPreview = () => void;

let stopCurrentPreview: StopPreview | null = null;
let pauseMainPlayback: (() => void) | null = null;

/** What previews call to silence the player; null while there is none. */
export function setMainPlaybackPause(pause: (() => void) | null): void {
  pauseMainPlayback = pause;
}

/** Tells that a preview sounds now. Whoever starts one calls `stopActivePreview` first. */
export function setActivePreview(stop: StopPreview): void {
  stopCurrentPreview = stop;
  pauseMainPlayback?.();
}

/** Tells that a preview has ended. A late call leaves the next preview alone. */
export function clearActivePreview(stop: StopPreview): void {
  if (stopCurrentPreview === stop) stopCurrentPreview = null;
}

/** The stop function itself clears the record. */
export function stopActivePreview(): void {
  stopCurrentPreview?.();
}
