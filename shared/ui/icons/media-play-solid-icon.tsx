/*
 * Draws a rounded triangle pointing right; it spans x 64 to 240, so its box sits right of the
 * grid's centre.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MediaPlaySolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M240 128a15.74 15.74 0 0 1-7.6 13.51L88.32 229.65a16 16 0 0 1-16.2.3A15.86 15.86 0 0 1 64 216.13V39.87a15.86 15.86 0 0 1 8.12-13.82 16 16 0 0 1 16.2.3l144.08 88.14A15.74 15.74 0 0 1 240 128" />;
}
