/*
 * Turns gesture and clock numbers of the player into decisions and text, keeping no state. The two
 * drag checks are worklets, so gesture callbacks can run them on the UI thread.
 */
import { twoDigits } from '@/shared/lib/two-digits';

const CLOSE_DISTANCE = 120;
const CLOSE_VELOCITY = 600;
const SWITCH_DISTANCE = 72;
const SWITCH_VELOCITY = 500;

/** Travel in layout units, velocity in units per second; downwards and rightwards are positive. */
type Pan = { translation: number; velocity: number };

export type TrackSwitch = 'next' | 'previous' | null;

export function isSwipeToClose({ translation, velocity }: Pan): boolean {
  'worklet';
  return translation > CLOSE_DISTANCE || (translation > 0 && velocity > CLOSE_VELOCITY);
}

export function getCoverSwipe({ translation, velocity }: Pan): TrackSwitch {
  'worklet';
  // Passing either limit is enough. The sign of the travel picks the side, so a fast fling with
  // zero travel gives 'previous'.
  if (Math.abs(translation) <= SWITCH_DISTANCE && Math.abs(velocity) <= SWITCH_VELOCITY)
    return null;
  return translation < 0 ? 'next' : 'previous';
}

export function formatPlaybackTime(ms: number): string {
  // Part seconds are dropped and negative times become 0: 3,723,000 ms is 3723 s, so 1 h,
  // floor(123 / 60) = 2 min and 3 s.
  const total = Math.max(0, Math.floor(ms / 1000));
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor((total % 3600) / 60);
  const seconds = twoDigits(total % 60);
  return hours > 0 ? `${hours}:${twoDigits(minutes)}:${seconds}` : `${minutes}:${seconds}`;
}

export const clamp = (value: number, low: number, high: number): number =>
  Math.min(Math.max(value, low), high);

export const getSeekPosition = (fraction: number, durationMs: number): number =>
  Math.round(clamp(fraction, 0, 1) * durationMs);
