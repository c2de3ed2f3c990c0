/*
 * Draws a horizontal bar 24 units thick with rounded ends, centred on y=128.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MinusSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M228 128a12 12 0 0 1-12 12H40a12 12 0 0 1 0-24h176a12 12 0 0 1 12 12" />;
}
