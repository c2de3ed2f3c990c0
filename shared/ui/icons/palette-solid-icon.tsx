/*
 * Draws a fan of colour swatches spread from a pivot at (76, 180), where a small circle of radius
 * 16 sits; the last two subpaths are swatch faces.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function PaletteSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M240 155.91a16 16 0 0 0-1-5.22l-19.06-52.21A16 16 0 0 0 199.49 89l-67.81 24.57 12.08-69A16 16 0 0 0 130.84 26l-54.67-9.75a15.94 15.94 0 0 0-18.47 13l-25 143.12A43.82 43.82 0 0 0 75.78 224H224a16 16 0 0 0 16-16ZM76 196a16 16 0 1 1 16-16 16 16 0 0 1-16 16m42.72-8.38 9.78-55.92 76.42-27.7L224 156.11 116.78 195a45 45 0 0 0 1.94-7.38M224 208h-96.26L224 173.11Z" />;
}
