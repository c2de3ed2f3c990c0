/*
 * Draws a magnifier; radii of about 92 and 68 make the rim 24 units thick, like the handle.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function SearchSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M232.49 215.51 185 168a92.12 92.12 0 1 0-17 17l47.53 47.54a12 12 0 0 0 17-17ZM44 112a68 68 0 1 1 68 68 68.07 68.07 0 0 1-68-68" />;
}
