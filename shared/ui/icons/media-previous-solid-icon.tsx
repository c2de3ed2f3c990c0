/*
 * Draws a triangle pointing left into an upright bar; the bar spans x 45 to 67, mirroring the next
 * icon around 128.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MediaPreviousSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M211 208.1q-.1 11.2-9.8 16.5q-9.8 5.3-19.2-.5l-115-71.9v63.8q0 4.6-3.2 7.8q-3.2 3.2-7.8 3.2q-4.6 0-7.8-3.2q-3.2-3.2-3.2-7.8v-176q0-4.6 3.2-7.8q3.2-3.2 7.8-3.2q4.6 0 7.8 3.2q3.2 3.2 3.2 7.8v63.8l115-71.9q9.4-5.9 19.2-.5q9.7 5.3 9.8 16.5z" />;
}
