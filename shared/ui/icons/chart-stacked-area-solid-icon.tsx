/*
 * Draws two solid bands, one above the other, the lower one reaching down to 216. The slanting gap
 * between them lets them read as separate layers in a single colour.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ChartStackedAreaSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M26 132v-20c0-2.9 1.3-5.7 3.5-7.6l56-48c3.2-2.7 7.8-3.2 11.5-1.1l50.4 28.8l66.7-48.2c4.5-3.2 10.8-2.2 14 2.2c1.2 1.7 1.9 3.8 1.9 5.9v32c0 3.3-1.7 6.5-4.5 8.3l-72 48c-2.9 2-6.8 2.2-10 .6l-50.9-25.4l-51.2 32.9c-2.2 1.4-4.9 1.9-7.5 1.4c-2.6-.6-4.9-2.2-6.3-4.4c-1-1.6-1.6-3.5-1.6-5.4zM24 204v-28c0-3.9 1.9-7.5 5-9.8l56-40c3.6-2.5 8.4-2.9 12.4-.9l49.7 24.9l66.2-44.2c5.6-3.7 13-2.2 16.7 3.3c1.3 2 2 4.3 2 6.7v88c0 6.6-5.4 12-12 12h-184c-6.6 0-12-5.4-12-12z" />;
}
