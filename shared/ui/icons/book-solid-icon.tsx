/*
 * Draws a closed book as one outline; a notch near the bottom shows the edge of its pages.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function BookSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M216 32v160a8 8 0 0 1-8 8H72a16 16 0 0 0-16 16h136a8 8 0 0 1 0 16H48a8 8 0 0 1-8-8V56a32 32 0 0 1 32-32h136a8 8 0 0 1 8 8" />;
}
