/*
 * Draws a diagonal cross as one outline with rounded ends, so its arms do not overlap in the
 * middle.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function XmarkSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M208.49 191.51a12 12 0 0 1-17 17L128 145l-63.51 63.49a12 12 0 0 1-17-17L111 128 47.51 64.49a12 12 0 0 1 17-17L128 111l63.51-63.52a12 12 0 0 1 17 17L145 128Z" />;
}
