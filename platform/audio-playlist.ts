/*
 * Plays a list of addresses one after another through a single audio element. The element's events
 * drive it: they lead to a status report, to the next sound or to the failed state, and a sound in
 * another tab pauses it. The wish to play is kept apart from the element's own state, so that play
 * can resume after a change of sound or a seek. Each report goes to the listeners and to the media
 * session. destroy ends the subscription to other tabs and empties the element.
 */
import type {
  AudioLockScreenOptions,
  AudioMetadata,
  AudioPlaylistLoopMode,
  AudioPlaylistStatus,
} from 'expo-audio';
import type { AudioPlaylistEvents } from 'expo-audio/build/AudioModule.types';
import { mediaSessionController } from 'expo-audio/build/MediaSessionController.web';

import { onSilenced, silenceOtherTabs } from '@/platform/sole-speaker';

const SOUND_EVENTS = ['canplay', 'waiting', 'playing', 'pause', 'seeked', 'durationchange'];

/**
 * The browser's playlist, with the states and reports of the phone's: it goes on by itself, tells
 * its end and its failure once, and stays silent for ever after a failure.
 */
export class AudioPlaylistWeb extends globalThis.expo.SharedObject<AudioPlaylistEvents> {
  readonly id = crypto.randomUUID();
  readonly playbackRate = 1;
  loop: AudioPlaylistLoopMode;
  private readonly addresses: string[];
  private readonly media = new Audio();
  private readonly ignoreOtherTabs: () => void;
  private index = 0;
  private hasFailed = false;
  /** At the end of a sound the element pauses by itself; what was asked for stays. */
  private isAskedToPlay = false;
  private reportedAt = 0;

  constructor(sources: { uri: string }[], interval: number, loop: AudioPlaylistLoopMode) {
    super();
    this.addresses = sources.map(({ uri }) => uri);
    this.loop = loop;
    for (const event of SOUND_EVENTS) this.media.addEventListener(event, () => this.report());
    this.media.addEventListener('timeupdate', () => {
      // The time counts from the last report of any kind. With an interval of 500, a timeupdate
      // 250 ms after a seek was reported is passed over.
      if (Date.now() - this.reportedAt >= interval) this.report();
    });
    this.media.addEventListener('ended', () => this.goOn());
    this.media.addEventListener('error', () => this.fail());
    this.ignoreOtherTabs = onSilenced(() => this.pause());
    this.load(0);
  }

  get playing() {
    return !this.hasFailed && !this.media.paused && !this.media.ended;
  }

  get currentTime() {
    return this.media.currentTime;
  }

  get duration() {
    // The element gives NaN before it knows the length and Infinity for an endless stream. Both
    // become 0.
    return Number.isFinite(this.media.duration) ? this.media.duration : 0;
  }

  get currentStatus(): AudioPlaylistStatus {
    const { ended, readyState, muted, volume } = this.media;
    // At the end no further data is to come, so an ended sound counts as ready and not as
    // buffering.
    const isReady = ended || readyState >= HTMLMediaElement.HAVE_FUTURE_DATA;
    return {
      id: this.id,
      currentIndex: this.index,
      trackCount: this.addresses.length,
      currentTime: this.currentTime,
      duration: this.duration,
      playing: this.playing,
      isBuffering: !this.hasFailed && !isReady,
      isLoaded: !this.hasFailed && isReady,
      playbackRate: this.playbackRate,
      muted,
      volume,
      loop: this.loop,
      didJustFinish: false,
    };
  }

  play() {
    this.isAskedToPlay = true;
    // Stands before the call to the other tabs, so a failed playlist doesn't silence them for
    // nothing.
    if (this.hasFailed) return;
    silenceOtherTabs();
    // The promise fails whenever a pause or the next sound comes first. What really fails is reported.
    this.media.play().catch(() => undefined);
  }

  pause() {
    this.isAskedToPlay = false;
    this.media.pause();
  }

  next() {
    this.step(1);
  }

  previous() {
    this.step(-1);
  }

  skipTo(index: number) {
    // This is also what stops step at the edges. In a list of three without looping, next at index
    // 2 asks for 3, finds no address and changes nothing.
    if (!this.addresses[index]) return;
    // Has to be read before load, which overwrites the index.
    const previousIndex = this.index;
    this.load(index);
    if (index !== previousIndex) this.emit('trackChanged', { previousIndex, currentIndex: index });
    this.report();
  }

  async seekTo(seconds: number) {
    this.media.currentTime = seconds;
    // After the last sound the element is paused but the wish to play remains, so seeking back
    // starts it again. After pause the wish is gone, and a seek stays silent.
    if (this.isAskedToPlay && this.media.paused) this.play();
  }

  setActiveForLockScreen(
    isActive: boolean,
    metadata: AudioMetadata,
    options: AudioLockScreenOptions,
  ) {
    if (isActive) mediaSessionController.setActivePlayer(this, metadata, options);
  }

  updateLockScreenMetadata(metadata: AudioMetadata) {
    mediaSessionController.updateMetadata(this, metadata);
  }

  destroy() {
    mediaSessionController.clear(this);
    this.ignoreOtherTabs();
    this.pause();
    // Removing the address and loading again makes the element let go of its sound. fail passes
    // over an error that comes while there is no address.
    this.media.removeAttribute('src');
    this.media.load();
  }

  private load(index: number) {
    // Set before the check, so the status shows the chosen sound even after a failure.
    this.index = index;
    const address = this.addresses[index];
    if (this.hasFailed || !address) return;
    this.media.src = address;
    // A new address leaves the element paused, so play has to be called again for each sound.
    if (this.isAskedToPlay) this.play();
  }

  private step(step: -1 | 1) {
    const { length } = this.addresses;
    const index = this.index + step;
    // Adding the length keeps the remainder from being negative. With three sounds, going back
    // from 0 gives (-1 + 3) % 3 = 2, and going on from 2 gives 3 % 3 = 0.
    this.skipTo(this.loop === 'all' ? (index + length) % length : index);
  }

  private goOn() {
    // Relies on seekTo to start the sound again, since the element has paused at its end.
    if (this.loop === 'single') void this.seekTo(0);
    else if (this.loop === 'all' || this.index < this.addresses.length - 1) this.step(1);
    else this.report({ didJustFinish: true });
  }

  private fail() {
    // A sound that is taken away counts as an error, too.
    if (!this.media.getAttribute('src')) return;
    this.hasFailed = true;
    const { message, code } = this.media.error ?? {};
    this.report({ error: { message, code } });
  }

  private report(news: object = {}) {
    this.reportedAt = Date.now();
    // The news comes last so that it can override the status, as didJustFinish does at the end of
    // the list.
    this.emit('playlistStatusUpdate', { ...this.currentStatus, ...news });
    mediaSessionController.updatePlaybackState(this);
    mediaSessionController.updatePositionState(this);
  }
}
