/*
 * Draws two overlapping coins, the front one with a 1 cut out. The front coin has radius 72 and
 * the rear is cut back to radius 88 around the same centre, leaving a 16-unit gap.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function CoinsSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M92 24c32.1 0 60.3 21.2 69.2 52q-15.3 .5-29.6 6.2q-16.9 6.7-29.8 19.6q-12.9 12.9-19.6 29.8q-6.2 15.6-6.2 32.4q0 1.1 0 2.2c-32.7-7.5-56-36.6-56-70.2c0-39.8 32.2-72 72-72zM164 92c39.8 0 72 32.2 72 72c0 39.8-32.2 72-72 72c-39.8 0-72-32.2-72-72c0-39.8 32.2-72 72-72zM147.2 140.4c-4.2 2.6-5.5 8.2-2.8 12.4c2.6 4.2 8.2 5.5 12.4 2.8l2.2-1.4v35.8c0 5 4 9 9 9c5 0 9-4 9-9v-52c0-1.7-.5-3.3-1.4-4.8c-2.6-4.2-8.2-5.5-12.4-2.8z" />;
}
