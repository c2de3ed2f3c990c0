/*
 * Draws a filled chevron pointing down; its thickness is part of the outline, so strokeWidth is
 * not read.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ChevronDownSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="m216.49 104.49-80 80a12 12 0 0 1-17 0l-80-80a12 12 0 0 1 17-17L128 159l71.51-71.52a12 12 0 0 1 17 17Z" />;
}
