/*
 * Draws a crescent moon as one closed outline, its two horns rounded and its hollow facing the
 * upper right corner.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MoonSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M235.54 150.21a104.84 104.84 0 0 1-37 52.91A104 104 0 0 1 32 120a103.1 103.1 0 0 1 20.88-62.52 104.84 104.84 0 0 1 52.91-37 8 8 0 0 1 10 10 88.08 88.08 0 0 0 109.8 109.8 8 8 0 0 1 10 10Z" />;
}
