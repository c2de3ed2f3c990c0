/*
 * Describes the contract between the app and the service that plays sound. Commands and queue
 * items go in through NativePlayer; state, track changes and positions come back as events, or
 * together in one snapshot. The event shapes are picked from PlayerState, so a field renamed there
 * has to be renamed here too.
 */
import type { RepeatMode } from '@/modules/player/lib/saved-queue';
import type { PlayerState } from '@/modules/player/lib/use-player-store';

/**
 * Album and artwork are left out when a track has none, not sent as null.
 */
export type NativeQueueItem = {
  /** The id of the track. */
  id: string;
  url: string;
  title: string;
  artist: string;
  albumTitle?: string;
  artworkUrl?: string;
};

/**
 * The repeat mode and shuffling may be missing from a report, so a reader has to handle their
 * absence.
 */
export type PlaybackStateEvent = Pick<
  PlayerState,
  'isPlaying' | 'isBuffering' | 'hasEnded' | 'hasNext'
> &
  Partial<Pick<PlayerState, 'repeatMode' | 'isShuffled'>>;

export type TrackChangeEvent = { index: number; mediaId: string | null };

export type PositionEvent = Pick<PlayerState, 'positionMs' | 'durationMs'>;

export type NativePlayerEvents = {
  onPlaybackState: (state: PlaybackStateEvent) => void;
  onTrackChange: (change: TrackChangeEvent) => void;
  onPosition: (position: PositionEvent) => void;
  onError: () => void;
};

export type PlayerSnapshot = PlaybackStateEvent &
  PositionEvent &
  Pick<PlayerState, 'currentIndex' | 'queueTitle'> & {
    /** The ids of the items in its queue; empty when it holds none. */
    mediaIds: string[];
  };

/** Plays a queue in the background. Times are in milliseconds. */
export type NativePlayer = {
  /**
   * The index counts from 0. With shouldPlay false, the queue is handed over without a request to
   * start it.
   */
  setQueue: (
    items: NativeQueueItem[],
    startIndex: number,
    positionMs: number,
    shouldPlay: boolean,
    queueTitle: string | null,
  ) => Promise<void>;
  play: () => Promise<void>;
  pause: () => Promise<void>;
  /** Playback ends, and no queue is left. */
  stop: () => Promise<void>;
  skipTo: (index: number) => Promise<void>;
  skipToNext: () => Promise<void>;
  skipToPrevious: () => Promise<void>;
  seekTo: (positionMs: number) => Promise<void>;
  setRepeatMode: (mode: RepeatMode) => Promise<void>;
  setShuffleEnabled: (isEnabled: boolean) => Promise<void>;
  /**
   * The controller asks for this before most commands, to learn whether the queue must be sent
   * again.
   */
  getSnapshot: () => Promise<PlayerSnapshot>;
  /**
   * The event's name determines the argument its listener receives.
   */
  addListener: <Name extends keyof NativePlayerEvents>(
    name: Name,
    listener: NativePlayerEvents[Name],
  ) => { remove: () => void };
};
