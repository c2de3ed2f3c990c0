/*
 * Draws an identity card 208 units wide and 176 high, with a portrait on the left, made of a
 * ringed head and a shoulder arc, and two text lines beside it.
 */
import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function PassportSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M112 120a16 16 0 1 1-16-16 16 16 0 0 1 16 16m120-64v144a16 16 0 0 1-16 16H40a16 16 0 0 1-16-16V56a16 16 0 0 1 16-16h176a16 16 0 0 1 16 16m-96.25 110a39.76 39.76 0 0 0-17.19-23.34 32 32 0 1 0-45.12 0A39.84 39.84 0 0 0 56.25 166a8 8 0 0 0 15.5 4c2.64-10.25 13.06-18 24.25-18s21.62 7.73 24.25 18a8 8 0 1 0 15.5-4M200 144a8 8 0 0 0-8-8h-40a8 8 0 0 0 0 16h40a8 8 0 0 0 8-8m0-32a8 8 0 0 0-8-8h-40a8 8 0 0 0 0 16h40a8 8 0 0 0 8-8" />;
}
