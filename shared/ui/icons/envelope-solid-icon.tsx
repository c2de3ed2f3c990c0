/*
 * Draws an envelope whose flap and border are filled, while the area below the flap is a hole.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function EnvelopeSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M224 48H32a8 8 0 0 0-8 8v136a16 16 0 0 0 16 16h176a16 16 0 0 0 16-16V56a8 8 0 0 0-8-8m-8 144H40V74.19l82.59 75.71a8 8 0 0 0 10.82 0L216 74.19z" />;
}
