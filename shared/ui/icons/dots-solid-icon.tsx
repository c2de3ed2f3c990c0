/*
 * Draws three filled dots in a row, each of radius 21, centred at x 52, 128 and 204, so 76 units
 * apart.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function DotsSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M52 107c11.6 0 21 9.4 21 21c0 11.6-9.4 21-21 21c-11.6 0-21-9.4-21-21c0-11.6 9.4-21 21-21zM128 107c11.6 0 21 9.4 21 21c0 11.6-9.4 21-21 21c-11.6 0-21-9.4-21-21c0-11.6 9.4-21 21-21zM183 128c0-11.6 9.4-21 21-21c11.6 0 21 9.4 21 21c0 11.6-9.4 21-21 21c-11.6 0-21-9.4-21-21z" />;
}
