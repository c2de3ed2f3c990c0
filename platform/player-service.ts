import { EventEmitter } from 'expo';
import {
  type AudioPlaylist,
  type AudioPlaylistStatus,
  createAudioPlaylist,
  setAudioModeAsync,
} from 'expo-audio';
import * as Network from 'expo-network';
import { AndroidImportance, setNotificationChannelAsync } from 'expo-notifications';

import type {
  NativePlayer,
  NativePlayerEvents,
  NativeQueueItem,
  PlaybackStateEvent,
  PlayerSnapshot,
} from '@/modules/player/lib/native-player-types';
import type { RepeatMode } from '@/modules/player/lib/saved-queue';
import { findNeighbour, makePlayOrder } from '@/platform/play-order';

const POSITION_INTERVAL_MS = 500;

const AUDIO_MODE = {
  shouldPlayInBackground: true,
  playsInSilentMode: true,
  // The lock screen controls nothing that shares the speaker with other apps, and these would be
  // heard between two of our tracks if they were silenced for the moment only.
  interruptionMode: 'doNotMixPersistent',
} as const;

const LOCK_SCREEN_CONTROLS = { showPreviousTrack: true, showNextTrack: true };

/** The audio library's own channel, which it would otherwise name after this id. */
const NOTIFICATION_CHANNEL = 'expo_audio_channel';

const LOOPS = { off: 'none', one: 'single', all: 'all' } as const;

/** Whoever put the phone away long ago doesn't want it to play when the network comes back. */
const NETWORK_WAIT_MS = 10 * 60 * 1000;

type PlaylistReport = AudioPlaylistStatus & { error?: unknown };

const toMs = (seconds: number) => Math.round(seconds * 1000);

const toMetadata = ({ title, artist, albumTitle, artworkUrl }: NativeQueueItem) => ({
  title,
  artist,
  albumTitle,
  artworkUrl,
});

function discard(playlist: AudioPlaylist | null) {
  playlist?.destroy();
  playlist?.release();
}

const prepareSpeaker = () =>
  Promise.all([
    setAudioModeAsync(AUDIO_MODE),
    setNotificationChannelAsync(NOTIFICATION_CHANNEL, {
      name: 'Плеер',
      importance: AndroidImportance.LOW,
    }),
  ]);

/**
 * Plays a queue in the background. The phone's playlist goes from track to track by itself, also
 * while scripts stand still; this service lays out the tracks in their order and tells what happens.
 */
export class PlayerService implements NativePlayer {
  private readonly events = new EventEmitter<NativePlayerEvents>();
  private playlist: AudioPlaylist | null = null;
  /** The playlist before this one. It holds the lock screen until this one can take it over. */
  private formerPlaylist: AudioPlaylist | null = null;
  private networkSubscription: { remove: () => void } | null = null;

  private items: readonly NativeQueueItem[] = [];
  private queueTitle: string | null = null;
  private order = makePlayOrder(0, 0, false);
  private currentIndex = 0;
  private repeatMode: RepeatMode = 'off';
  private isShuffled = false;

  /** Playback was asked for, though the sound may still be on its way or have failed. */
  private isWanted = false;
  /** The playlist plays once it has loaded: its call to play silences other apps, or a phone call us. */
  private isStarting = false;
  private hasEnded = false;
  private hasFailed = false;
  private position = { positionMs: 0, durationMs: 0 };
  private lastState: PlaybackStateEvent = this.describeState(false);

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
    if (!items[startIndex]) return;
    this.currentIndex = startIndex;
    // What goes on from its middle is shown already, and the news would send it back to its start.
    if (positionMs === 0) this.tellTrack();
    await Promise.all([prepareSpeaker(), this.buildPlaylist(positionMs)]);
  }

  async play() {
    if (!this.playlist) return;
    this.isWanted = true;
    if (this.hasFailed) {
      await this.buildPlaylist(this.position.positionMs);
      return;
    }
    if (this.hasEnded) await this.seekTo(0);
    this.isStarting = true;
    this.follow();
  }

  async pause() {
    this.isWanted = false;
    this.isStarting = false;
    this.playlist?.pause();
    this.follow();
  }

  async stop() {
    this.items = [];
    this.isWanted = false;
    // Only a pause lets other apps be heard again.
    this.playlist?.pause();
    discard(this.playlist);
    this.playlist = null;
    this.dropFormerPlaylist();
    this.stopWaitingForNetwork();
    this.reportState(false);
  }

  async skipTo(index: number) {
    if (!this.items[index]) throw new RangeError(`No item ${index} in the queue`);
    this.enterTrack(index);
    if (this.hasFailed) {
      await this.buildPlaylist(0);
      return;
    }
    this.playlist?.pause();
    this.isStarting = this.isWanted;
    this.playlist?.skipTo(this.order.indexOf(index));
    this.follow();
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
    this.position = { ...this.position, positionMs };
    this.hasEnded = false;
    if (!this.hasFailed) await this.playlist?.seekTo(positionMs / 1000);
    this.follow();
  }

  async setRepeatMode(mode: RepeatMode) {
    this.repeatMode = mode;
    if (!this.playlist) return;
    this.playlist.loop = LOOPS[mode];
    this.follow();
  }

  async setShuffleEnabled(isEnabled: boolean) {
    if (isEnabled === this.isShuffled) return;
    this.isShuffled = isEnabled;
    this.order = makePlayOrder(this.items.length, this.currentIndex, isEnabled);
    if (this.playlist) await this.buildPlaylist(this.position.positionMs);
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

  /** A playlist keeps its order, and one that has failed never plays again: each time it is a new one. */
  private async buildPlaylist(positionMs: number) {
    this.dropFormerPlaylist();
    this.playlist?.pause();
    this.formerPlaylist = this.playlist;
    this.stopWaitingForNetwork();
    this.hasFailed = false;
    this.hasEnded = false;
    this.isStarting = this.isWanted;
    this.position = { positionMs, durationMs: 0 };

    const playlist = createAudioPlaylist({
      sources: this.order.map((index) => ({ uri: this.items[index]!.url })),
      loop: LOOPS[this.repeatMode],
      updateInterval: POSITION_INTERVAL_MS,
    });
    this.playlist = playlist;
    playlist.addListener('playlistStatusUpdate', (report) => {
      if (playlist === this.playlist) this.follow(report);
    });
    playlist.skipTo(this.order.indexOf(this.currentIndex));
    const current = this.items[this.currentIndex]!;
    playlist.setActiveForLockScreen(true, toMetadata(current), LOCK_SCREEN_CONTROLS);
    const seek = positionMs > 0 ? playlist.seekTo(positionMs / 1000) : undefined;
    this.follow();
    await seek;
  }

  private dropFormerPlaylist() {
    discard(this.formerPlaylist);
    this.formerPlaylist = null;
  }

  private enterTrack(index: number) {
    this.currentIndex = index;
    this.hasEnded = false;
    this.position = { positionMs: 0, durationMs: 0 };
    this.playlist?.updateLockScreenMetadata(toMetadata(this.items[index]!));
    this.tellTrack();
  }

  private tellTrack() {
    const index = this.currentIndex;
    this.events.emit('onTrackChange', { index, mediaId: this.items[index]!.id });
  }

  /**
   * Brings everything in line with the playlist. Its reports come late, some from the track before:
   * of a report only the news counts that comes once, for the rest the playlist itself is asked.
   */
  private follow(report?: PlaylistReport) {
    if (!this.playlist) return;
    if (report?.error) this.fail();
    if (this.hasFailed) {
      this.reportState(false);
      return;
    }
    const { currentIndex: place, isLoaded } = this.playlist.currentStatus;
    const index = this.order[place];
    if (index !== undefined && index !== this.currentIndex) this.enterTrack(index);
    if (isLoaded) this.followSound(report?.didJustFinish ?? false);
    this.reportState(isLoaded);
  }

  private followSound(didJustFinish: boolean) {
    this.dropFormerPlaylist();
    if (this.isStarting) this.playlist!.play();
    this.isStarting = false;
    const { playing, currentTime, duration } = this.playlist!.currentStatus;
    // The lock screen and phone calls pause and play, too.
    this.isWanted = playing;
    if (playing) this.hasEnded = false;
    else if (didJustFinish) {
      this.hasEnded = true;
      // Else a seek would start it again.
      this.playlist!.pause();
    }
    this.reportPosition(toMs(currentTime), toMs(duration));
  }

  private fail() {
    if (this.hasFailed) return;
    this.hasFailed = true;
    const failedAt = Date.now();
    this.networkSubscription = Network.addNetworkStateListener(({ isInternetReachable }) => {
      if (!isInternetReachable) return;
      const isStillExpected = this.isWanted && Date.now() - failedAt < NETWORK_WAIT_MS;
      if (isStillExpected) void this.buildPlaylist(this.position.positionMs);
      else this.stopWaitingForNetwork();
    });
    if (this.isWanted) this.events.emit('onError');
  }

  private stopWaitingForNetwork() {
    this.networkSubscription?.remove();
    this.networkSubscription = null;
  }

  private reportPosition(positionMs: number, durationMs: number) {
    const last = this.position;
    if (positionMs === last.positionMs && durationMs === last.durationMs) return;
    this.position = { positionMs, durationMs };
    this.events.emit('onPosition', this.position);
  }

  private reportState(isLoaded: boolean) {
    const state = this.describeState(isLoaded);
    const last = this.lastState;
    this.lastState = state;
    const hasChanged = Object.entries(state).some(
      ([field, value]) => last[field as keyof PlaybackStateEvent] !== value,
    );
    if (hasChanged) this.events.emit('onPlaybackState', state);
  }

  /** Between two tracks playback goes on: only a silence at its start counts as not playing yet. */
  private describeState(isLoaded: boolean): PlaybackStateEvent {
    const isActive = this.isWanted && !this.hasFailed;
    return {
      isPlaying: isActive && (isLoaded || this.lastState.isPlaying),
      isBuffering: isActive && !isLoaded,
      hasEnded: this.hasEnded,
      hasNext: this.findNeighbour(1) !== null,
      repeatMode: this.repeatMode,
      isShuffled: this.isShuffled,
    };
  }
}
