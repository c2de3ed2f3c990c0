/*
 * Draws a map pin with its point at the bottom and a hole of radius 32 centred on (128, 104).
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MapPinSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M128 16a88.1 88.1 0 0 0-88 88c0 75.3 80 132.17 83.41 134.55a8 8 0 0 0 9.18 0C136 236.17 216 179.3 216 104a88.1 88.1 0 0 0-88-88m0 56a32 32 0 1 1-32 32 32 32 0 0 1 32-32" />;
}
