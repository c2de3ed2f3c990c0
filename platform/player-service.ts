import { EventEmitter } from 'expo';
import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import type {
  NativePlayer,
  NativePlayerEvents,
  NativeQueueItem,
  PlaybackStateEvent,
  PlayerSnapshot,
} from '@/modules/player/lib/native-player';
import type { RepeatMode } from '@/modules/player/lib/saved-queue';
import { findNeighbour, makePlayOrder } from '@/platform/play-order';

const POSITION_INTERVAL_MS = 500;

const AUDIO_MODE = {
  shouldPlayInBackground: true,
  playsInSilentMode: true,
  // The lock screen controls nothing that shares the speaker with other apps.
  interruptionMode: 'doNotMix',
} as const;

const LOCK_SCREEN_CONTROLS = { showSeekBackward: true, showSeekForward: true };

const toMs = (seconds: number) => Math.round(seconds * 1000);

/**
 * Plays a queue in the background. It works without timers, which stand still while the phone is
 * locked: whatever happens follows a call or a report of the audio player.
 */
export class PlayerService implements NativePlayer {
  private readonly events = new EventEmitter<NativePlayerEvents>();
  private player: AudioPlayer | null = null;

  private items: readonly NativeQueueItem[] = [];
  private queueTitle: string | null = null;
  private order = makePlayOrder(0, 0, false);
  private currentIndex = 0;
  private repeatMode: RepeatMode = 'off';
  private isShuffled = false;

  /** Playback was asked for, though the sound may still be on its way or have failed. */
  private isWanted = false;
  private hasEnded = false;
  private position = { positionMs: 0, durationMs: 0 };
  private lastState: PlaybackStateEvent = this.describeState();

  addListener = <Name extends keyof NativePlayerEvents>(
    name: Name,
    listener: NativePlayerEvents[Name],
  ) => this.events.addListener(name, listener);

  async setQueue(
    items: readonly NativeQueueItem[],
    startIndex: number,
    positionMs: number,
    shouldPlay: boolean,
    queueTitle: string | null,
  ) {
    this.items = items;
    this.queueTitle = queueTitle;
    this.order = makePlayOrder(items.length, startIndex, this.isShuffled);
    this.isWanted = shouldPlay;
    await Promise.all([setAudioModeAsync(AUDIO_MODE), this.load(startIndex, positionMs)]);
  }

  async play() {
    if (!this.player) return;
    const { playbackState } = this.player.currentStatus;
    if (playbackState === 'ended') await this.seekTo(0);
    this.isWanted = true;
    // A player that failed has let go of its sound.
    if (playbackState === 'idle') await this.load(this.currentIndex, this.position.positionMs);
    else this.player.play();
    this.follow();
  }

  async pause() {
    this.isWanted = false;
    this.player?.pause();
    this.follow();
  }

  async stop() {
    this.items = [];
    this.isWanted = false;
    // Only a pause lets other apps be heard again.
    this.player?.pause();
    this.player?.remove();
    this.player?.release();
    this.player = null;
    this.reportState();
  }

  async skipTo(index: number) {
    if (!this.items[index]) throw new RangeError(`No item ${index} in the queue`);
    await this.load(index, 0);
  }

  async skipToNext() {
    const next = this.findNeighbour(1);
    if (next !== null) await this.skipTo(next);
  }

  /** Before the first item there is its own beginning. */
  async skipToPrevious() {
    if (this.items.length > 0) await this.skipTo(this.findNeighbour(-1) ?? this.currentIndex);
  }

  async seekTo(positionMs: number) {
    this.position = { positionMs, durationMs: 0 };
    await this.player?.seekTo(positionMs / 1000);
    this.follow();
  }

  async setRepeatMode(mode: RepeatMode) {
    this.repeatMode = mode;
    if (this.player) this.follow();
  }

  async setShuffleEnabled(isEnabled: boolean) {
    this.isShuffled = isEnabled;
    this.order = makePlayOrder(this.items.length, this.currentIndex, isEnabled);
    if (this.player) this.follow();
  }

  async getSnapshot(): Promise<PlayerSnapshot> {
    return {
      ...this.lastState,
      ...this.position,
      mediaIds: this.items.map(({ id }) => id),
      currentIndex: this.currentIndex,
      queueTitle: this.queueTitle,
    };
  }

  private findNeighbour(step: -1 | 1) {
    return findNeighbour(this.order, this.currentIndex, step, this.repeatMode === 'all');
  }

  /** One player serves all items, so that the lock screen keeps its controls from one to the next. */
  private preparePlayer({ title, artist, albumTitle, artworkUrl }: NativeQueueItem): AudioPlayer {
    const metadata = { title, artist, albumTitle, artworkUrl };
    if (this.player) {
      this.player.updateLockScreenMetadata(metadata);
      return this.player;
    }
    this.player = createAudioPlayer(null, { updateInterval: POSITION_INTERVAL_MS });
    this.player.addListener('playbackStatusUpdate', () => this.follow());
    this.player.setActiveForLockScreen(true, metadata, LOCK_SCREEN_CONTROLS);
    return this.player;
  }

  private async load(index: number, positionMs: number) {
    const item = this.items[index];
    if (!item) return;
    this.currentIndex = index;
    this.hasEnded = false;
    this.position = { positionMs, durationMs: 0 };
    // What goes on from its middle is shown already, and the news would send it back to its start.
    if (positionMs === 0) this.events.emit('onTrackChange', { index, mediaId: item.id });

    const player = this.preparePlayer(item);
    // The player goes on with the next sound as it did with the last.
    if (!this.isWanted) player.pause();
    player.replace({ uri: item.url });
    const seek = positionMs > 0 ? player.seekTo(positionMs / 1000) : undefined;
    if (this.isWanted) player.play();
    this.follow();
    await seek;
  }

  /**
   * Brings everything in line with the player. Its reports come late, some from the track before:
   * they only say that something has changed, and the player itself tells what.
   */
  private follow() {
    const status = this.player?.currentStatus;
    const playbackState = status?.playbackState;
    if (playbackState === 'ended' && this.isWanted) {
      this.playOn();
      return;
    }
    if (status && playbackState === 'ready') {
      // The lock screen and phone calls pause and play, too.
      this.isWanted = status.playing;
      this.hasEnded = false;
      this.reportPosition(toMs(status.currentTime), toMs(status.duration));
    }
    const last = this.lastState;
    this.reportState(playbackState);
    // In a silence the phone lets other apps be heard. Only a call to play silences them again.
    if (this.lastState.isBuffering && !last.isBuffering) this.player?.play();
    const hasFailed = playbackState === 'idle' && this.isWanted;
    if (hasFailed && (last.isPlaying || last.isBuffering)) this.events.emit('onError');
  }

  /** The current item has come to its end. */
  private playOn() {
    const next = this.repeatMode === 'one' ? this.currentIndex : this.findNeighbour(1);
    if (next !== null) {
      void this.skipTo(next);
      return;
    }
    this.isWanted = false;
    this.hasEnded = true;
    // Else a seek would start it again.
    this.player?.pause();
    this.reportState('ended');
  }

  private reportPosition(positionMs: number, durationMs: number) {
    const last = this.position;
    if (positionMs === last.positionMs && durationMs === last.durationMs) return;
    this.position = { positionMs, durationMs };
    this.events.emit('onPosition', this.position);
  }

  private reportState(playbackState?: string) {
    const state = this.describeState(playbackState);
    const last = this.lastState;
    this.lastState = state;
    const hasChanged = Object.entries(state).some(
      ([field, value]) => last[field as keyof PlaybackStateEvent] !== value,
    );
    if (hasChanged) this.events.emit('onPlaybackState', state);
  }

  /** Between two tracks playback goes on: only a silence at its start counts as not playing yet. */
  private describeState(playbackState?: string): PlaybackStateEvent {
    const isReady = playbackState === 'ready';
    const isActive = this.isWanted && playbackState !== 'idle';
    return {
      isPlaying: isActive && (isReady || this.lastState.isPlaying),
      isBuffering: isActive && !isReady,
      hasEnded: this.hasEnded,
      hasNext: this.findNeighbour(1) !== null,
      repeatMode: this.repeatMode,
      isShuffled: this.isShuffled,
    };
  }
}
