import type { VideoPlayer, VideoSource } from 'expo-video';
import LibraryPlayer, { getSourceUri } from 'expo-video/build/VideoPlayer.web';

import { closeUnseenVideo, openUnseenVideo } from '@/platform/unseen-video';

export { useVideoPlayer } from 'expo-video/build/VideoPlayer.web';

const { emit, release } = LibraryPlayer.prototype;

/** As on the phone, the player is what it tells before it tells it: listeners read its state. */
LibraryPlayer.prototype.emit = function (event, ...args) {
  const change: object = args[0] ?? {};
  if ('isPlaying' in change) this.playing = Boolean(change.isPlaying);
  if ('muted' in change) this.muted = Boolean(change.muted);
  Reflect.apply(emit, this, [event, ...args]);
};

/** The library's player would go on telling its time after its end. */
LibraryPlayer.prototype.release = function () {
  this.timeUpdateEventInterval = 0;
  release.call(this);
};

/** `expo-video`'s player, which in the browser does nothing until a view shows it. */
class HeadlessPlayer extends LibraryPlayer {
  private readonly video: HTMLVideoElement;

  constructor(source: VideoSource) {
    super(source);
    const video = openUnseenVideo(getSourceUri(source) ?? '');
    this.video = video;
    video.onloadeddata = () => {
      const { videoWidth: width, videoHeight: height } = video;
      this.emit('sourceLoad', {
        videoSource: source,
        duration: video.duration,
        availableVideoTracks: width > 0 ? [{ size: { width, height }, mimeType: null }] : [],
      } as never);
    };
    video.onerror = () => this.emit('statusChange', { status: 'error' });
  }

  release() {
    closeUnseenVideo(this.video);
    super.release();
  }
}

export const createVideoPlayer = (source: VideoSource): VideoPlayer => new HeadlessPlayer(source);
