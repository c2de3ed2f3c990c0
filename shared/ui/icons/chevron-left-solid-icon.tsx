/*
 * Draws a filled chevron pointing left, with ends rounded by the 12-unit arcs in the path.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ChevronLeftSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M168.49 199.51a12 12 0 0 1-17 17l-80-80a12 12 0 0 1 0-17l80-80a12 12 0 0 1 17 17L97 128Z" />;
}
