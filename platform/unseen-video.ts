/** A film that no page shows, loading. */
export function openUnseenVideo(uri: string): HTMLVideoElement {
  const video = document.createElement('video');
  video.muted = true;
  video.preload = 'auto';
  // Without it, the frames of another origin's video may not be read.
  video.crossOrigin = 'anonymous';
  video.src = uri;
  return video;
}

/** Ends the loading. */
export function closeUnseenVideo(video: HTMLVideoElement): void {
  video.removeAttribute('src');
  video.load();
}
