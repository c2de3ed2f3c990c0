/*
 * Draws an arrow to the lower left as one outline with round ends of radius 12.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ArrowDownLeftSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M200.49 72.48 93 180h75a12 12 0 0 1 0 24H64a12 12 0 0 1-12-12V88a12 12 0 0 1 24 0v75L183.51 55.51a12 12 0 0 1 17 17Z" />;
}
