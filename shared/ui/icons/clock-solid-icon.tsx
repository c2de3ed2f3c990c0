/*
 * Draws a filled clock face whose two hands are one L-shaped hole, wound opposite to the disc.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ClockSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M128 24a104 104 0 1 0 104 104A104.11 104.11 0 0 0 128 24m56 112h-56a8 8 0 0 1-8-8V72a8 8 0 0 1 16 0v48h48a8 8 0 0 1 0 16" />;
}
