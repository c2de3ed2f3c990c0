import type { VideoPlayer, VideoSource, VideoThumbnail, VideoThumbnailOptions } from 'expo-video';
import LibraryPlayer, { getSourceUri } from 'expo-video/build/VideoPlayer.web';

export { useVideoPlayer } from 'expo-video/build/VideoPlayer.web';

const { release } = LibraryPlayer.prototype;
/** The library's player would go on telling its time after its end. */
LibraryPlayer.prototype.release = function () {
  this.timeUpdateEventInterval = 0;
  release.call(this);
};

/** Resolves with the event; rejects when the video can't be read. */
const waitFor = (video: HTMLVideoElement, event: string) =>
  new Promise<void>((resolve, reject) => {
    video.addEventListener(event, () => resolve(), { once: true });
    video.addEventListener('error', () => reject(new Error('No video')), { once: true });
  });

/** A still picture as the image view and the image encoder of the browser take them. */
class Frame extends globalThis.expo.SharedObject {
  readonly nativeRefType = 'image';
  readonly actualTime: number;

  constructor(
    readonly uri: string,
    readonly width: number,
    readonly height: number,
    readonly requestedTime: number,
  ) {
    super();
    this.actualTime = requestedTime;
  }

  release() {
    URL.revokeObjectURL(this.uri);
    super.release();
  }
}

async function drawFrame(
  video: HTMLVideoElement,
  { maxWidth = Infinity, maxHeight = Infinity }: VideoThumbnailOptions,
): Promise<Frame> {
  const { videoWidth, videoHeight } = video;
  const scale = Math.min(1, maxWidth / videoWidth, maxHeight / videoHeight);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(videoWidth * scale);
  canvas.height = Math.round(videoHeight * scale);
  canvas.getContext('2d')?.drawImage(video, 0, 0, canvas.width, canvas.height);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve));
  if (!blob) throw new Error('No frame');
  return new Frame(URL.createObjectURL(blob), canvas.width, canvas.height, video.currentTime);
}

/** `expo-video`'s player, which in the browser does nothing until a view shows it. */
class HeadlessPlayer extends LibraryPlayer {
  private readonly video = document.createElement('video');

  constructor(source: VideoSource) {
    super(source);
    const { video } = this;
    video.muted = true;
    video.preload = 'auto';
    // Without it, the frames of another origin's video may not be read.
    video.crossOrigin = 'anonymous';
    video.onloadeddata = () => {
      const { videoWidth: width, videoHeight: height } = video;
      this.emit('sourceLoad', {
        videoSource: source,
        duration: video.duration,
        availableVideoTracks: width > 0 ? [{ size: { width, height }, mimeType: null }] : [],
      } as never);
    };
    video.onerror = () => this.emit('statusChange', { status: 'error' });
    video.src = getSourceUri(source) ?? '';
  }

  async generateThumbnailsAsync(
    times: number | number[],
    options: VideoThumbnailOptions = {},
  ): Promise<VideoThumbnail[]> {
    const { video } = this;
    if (video.error) throw new Error('No video');
    if (video.readyState < video.HAVE_CURRENT_DATA) await waitFor(video, 'loadeddata');
    const frames: Frame[] = [];
    for (const time of [times].flat()) {
      const hasMoved = waitFor(video, 'seeked');
      video.currentTime = time;
      await hasMoved;
      frames.push(await drawFrame(video, options));
    }
    return frames as unknown as VideoThumbnail[];
  }

  release() {
    this.video.removeAttribute('src');
    this.video.load();
    super.release();
  }
}

export const createVideoPlayer = (source: VideoSource): VideoPlayer => new HeadlessPlayer(source);
