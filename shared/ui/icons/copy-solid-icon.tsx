/*
 * Draws two overlapping sheets: the front one is solid, and a hole reduces the rear one to a
 * border.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function CopySolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M216 32H88a8 8 0 0 0-8 8v40H40a8 8 0 0 0-8 8v128a8 8 0 0 0 8 8h128a8 8 0 0 0 8-8v-40h40a8 8 0 0 0 8-8V40a8 8 0 0 0-8-8m-8 128h-32V88a8 8 0 0 0-8-8H96V48h112Z" />;
}
