import { useEffect, useState } from 'react';

import { generateVideoFrames, type VideoFrame } from '@/shared/lib/video-files';

const MAX_FRAMES = 12;
const MAX_SIDE = 640;

/** The middles of as many equal pieces of the clip as are worth showing. */
function listFrameTimes(durationSeconds: number): number[] {
  const count = Math.max(1, Math.min(MAX_FRAMES, Math.floor(durationSeconds)));
  return Array.from({ length: count }, (_, i) => (durationSeconds * (i + 0.5)) / count);
}

type ClipFrames = { frames: VideoFrame[] | null; hasFailed: boolean };

const MAKING: ClipFrames = { frames: null, hasFailed: false };

/** Frames spread over a clip. They hold memory, so they go with whoever shows them. */
export function useClipFrames(videoUri: string, durationSeconds: number): ClipFrames {
  const [state, setState] = useState(MAKING);

  useEffect(() => {
    let isWanted = true;
    let made: VideoFrame[] = [];
    const release = () => made.splice(0).forEach((frame) => frame.release());
    const request = {
      times: listFrameTimes(durationSeconds),
      maxWidth: MAX_SIDE,
      maxHeight: MAX_SIDE,
    };
    generateVideoFrames(videoUri, request).then(
      (frames) => {
        made = [...frames];
        if (isWanted) setState({ frames, hasFailed: false });
        else release();
      },
      () => {
        if (isWanted) setState({ frames: null, hasFailed: true });
      },
    );
    return () => {
      isWanted = false;
      setState(MAKING);
      release();
    };
  }, [videoUri, durationSeconds]);

  return state;
}
