/*
 * Takes still pictures from a video by moving one video element to each requested second and
 * drawing what it shows on a canvas. The moments are handled one after another because they share
 * that element, and the frames come back in the order of the seconds. Each frame holds an object
 * URL until it is released.
 */
import { closeUnseenVideo, openUnseenVideo } from '@/platform/unseen-video';
import type { FrameLimits, readFrames as readOnPhone } from '@/shared/lib/frame-reader';

/** Resolves with the event; rejects when the video can't be read. */
const waitFor = (video: HTMLVideoElement, event: string) =>
  new Promise<void>((resolve, reject) => {
    video.addEventListener(event, () => resolve(), { once: true });
    video.addEventListener('error', () => reject(new Error('No video')), { once: true });
  });

/** A still picture as the image view and the image encoder of the browser take them. */
class Frame extends globalThis.expo.SharedObject {
  readonly nativeRefType = 'image';

  constructor(
    readonly uri: string,
    readonly width: number,
    readonly height: number,
    readonly requestedTime: number,
  ) {
    super();
  }

  release() {
    URL.revokeObjectURL(this.uri);
    super.release();
  }
}

async function drawFrame(
  video: HTMLVideoElement,
  { maxWidth = Infinity, maxHeight = Infinity }: FrameLimits,
): Promise<Frame> {
  const { videoWidth, videoHeight } = video;
  // The 1 prevents enlarging. A video of 1080 by 1920 with both limits at 640 is scaled by a
  // third, to 360 by 640.
  const scale = Math.min(1, maxWidth / videoWidth, maxHeight / videoHeight);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(videoWidth * scale);
  canvas.height = Math.round(videoHeight * scale);
  canvas.getContext('2d')?.drawImage(video, 0, 0, canvas.width, canvas.height);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve));
  if (!blob) throw new Error('No frame');
  return new Frame(URL.createObjectURL(blob), canvas.width, canvas.height, video.currentTime);
}

export const readFrames: typeof readOnPhone = async (source, seconds, limits) => {
  const video = openUnseenVideo(source);
  try {
    await waitFor(video, 'loadeddata');
    const frames: Frame[] = [];
    for (const second of seconds) {
      // Listening starts before the seek, so its event can't be missed.
      const hasMoved = waitFor(video, 'seeked');
      video.currentTime = second;
      await hasMoved;
      frames.push(await drawFrame(video, limits));
    }
    return frames;
  } finally {
    // Runs after a failure too, so the element is closed either way.
    closeUnseenVideo(video);
  }
};
