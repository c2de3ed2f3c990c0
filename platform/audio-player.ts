import type { AudioStatus } from 'expo-audio';
import type { AudioEvents } from 'expo-audio/build/AudioModule.types';
import {
  activePlayers,
  AudioPlayerWeb as BrowserAudioPlayer,
} from 'expo-audio/build/AudioPlayer.web';

import { onSilenced, silenceOtherTabs } from '@/platform/sole-speaker';

export { activePlayers };

onSilenced(() => activePlayers.forEach((player) => player.pause()));

/** What the browser's player keeps to itself, though the phone's reports it. */
const UNREPORTED_EVENTS = ['loadstart', 'canplay', 'waiting', 'playing', 'ended'];

function getPlaybackState(media: HTMLMediaElement): string {
  if (media.error) return 'idle';
  if (media.ended) return 'ended';
  return media.readyState >= media.HAVE_FUTURE_DATA ? 'ready' : 'buffering';
}

/** The browser's audio player, which tells how it stands as exactly as the phone's. */
export class AudioPlayerWeb extends BrowserAudioPlayer {
  get currentStatus(): AudioStatus {
    const media = this['media'];
    const playbackState = getPlaybackState(media);
    return {
      ...super.currentStatus,
      playbackState,
      playing: !media.paused && !media.ended,
      isBuffering: playbackState === 'buffering',
      isLoaded: playbackState === 'ready' || playbackState === 'ended',
    };
  }

  play(): void {
    silenceOtherTabs();
    // A player that got another sound has dropped out of the list.
    activePlayers.add(this);
    super.play();
  }

  /** The browser's own reports call a sound paused in its first moment, and while it waits for data. */
  emit<Event extends keyof AudioEvents>(event: Event, ...reports: Parameters<AudioEvents[Event]>) {
    const [report] = reports;
    if ('playing' in report) Object.assign(report, this.currentStatus, { error: report.error });
    super.emit(event, ...reports);
  }

  _createMediaElement(): HTMLAudioElement {
    const media = super._createMediaElement();
    for (const event of UNREPORTED_EVENTS) {
      media.addEventListener(event, () => {
        if (media === this['media']) this.emit('playbackStatusUpdate', this.currentStatus);
      });
    }
    // The promise fails whenever a pause or the next sound comes first. What really fails is reported.
    const play = media.play.bind(media);
    media.play = () => play().catch(() => undefined);
    return media;
  }
}
