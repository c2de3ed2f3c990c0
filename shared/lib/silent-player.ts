import type { VideoPlayer } from 'expo-video';

/** Mutes a player and keeps it from interrupting the user's music. */
export function prepareSilentPlayer(player: VideoPlayer): void {
  player.muted = true;
  player.audioMixingMode = 'mixWithOthers';
}
