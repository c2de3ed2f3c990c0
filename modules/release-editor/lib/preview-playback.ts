import { type AudioPlayer, type AudioStatus, createAudioPlayer } from 'expo-audio';
import { useEffect, useRef, useState } from 'react';

import {
  clearActivePreview,
  setActivePreview,
  stopActivePreview,
} from '@/modules/player/lib/preview-coordination';

/** What listeners hear before the whole song. */
const EXCERPT_SECONDS = 15;

type ExcerptOptions = {
  source: string;
  startSeconds: number;
  isWholeTrack: boolean;
  onEnd: (hasFailed: boolean) => void;
};

/** One excerpt from its start to its end; the player exists no longer than that. */
class Excerpt {
  private readonly player: AudioPlayer;
  private hasStarted = false;
  private hasSounded = false;
  private isOver = false;

  constructor(private readonly options: ExcerptOptions) {
    stopActivePreview();
    this.player = createAudioPlayer(options.source);
    this.player.addListener('playbackStatusUpdate', this.follow);
    setActivePreview(this.stop);
  }

  stop = () => this.end(false);

  private end(hasFailed: boolean): void {
    if (this.isOver) return;
    this.isOver = true;
    clearActivePreview(this.stop);
    this.player.pause();
    // `remove` would leave the phone's player alive, and headphones could start it again.
    this.player.release();
    this.options.onEnd(hasFailed);
  }

  private follow = (status: AudioStatus) => {
    if (this.isOver) return;
    if (status.error) {
      this.end(true);
      return;
    }
    if (!status.isLoaded) return;
    if (!this.hasStarted) {
      this.hasStarted = true;
      void this.begin();
      return;
    }
    const { isWholeTrack, startSeconds } = this.options;
    const isEnough = !isWholeTrack && status.currentTime >= startSeconds + EXCERPT_SECONDS;
    // By a call, by another app, by headphones that were pulled out.
    const isSilenced = this.hasSounded && !status.playing && !status.isBuffering;
    this.hasSounded ||= status.playing;
    if (isEnough || isSilenced || status.didJustFinish) this.stop();
  };

  private async begin(): Promise<void> {
    try {
      await this.player.seekTo(this.options.startSeconds);
      if (!this.isOver) this.player.play();
    } catch {
      this.end(true);
    }
  }
}

/** Plays pieces of one sound; of all previews in the app only one is heard. */
export function usePreviewPlayback(source: string | null, { isWholeTrack = false } = {}) {
  const [isPlaying, setIsPlaying] = useState(false);
  const [failedSource, setFailedSource] = useState<string | null>(null);
  const excerpt = useRef<Excerpt | null>(null);
  // Another sound has failed at nothing yet, nor has this one when it is back.
  if (failedSource !== null && failedSource !== source) setFailedSource(null);

  useEffect(
    () => () => {
      const last = excerpt.current;
      excerpt.current = null;
      last?.stop();
    },
    [],
  );

  const play = (startSeconds: number) => {
    if (!source) return;
    setFailedSource(null);
    const next = new Excerpt({
      source,
      startSeconds,
      isWholeTrack,
      onEnd: (hasFailed) => {
        if (excerpt.current !== next) return;
        excerpt.current = null;
        setIsPlaying(false);
        if (hasFailed) setFailedSource(source);
      },
    });
    excerpt.current = next;
    setIsPlaying(true);
  };

  return {
    isPlaying,
    isFailed: failedSource !== null,
    play,
    stop: () => excerpt.current?.stop(),
  };
}
