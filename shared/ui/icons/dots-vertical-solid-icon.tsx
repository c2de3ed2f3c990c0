/*
 * Draws three stacked dots of radius 16, their centres 68 units apart at y 60, 128 and 196.
 */
import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function DotsVerticalSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M112 60a16 16 0 1 1 16 16 16 16 0 0 1-16-16m16 52a16 16 0 1 0 16 16 16 16 0 0 0-16-16m0 68a16 16 0 1 0 16 16 16 16 0 0 0-16-16" />;
}
