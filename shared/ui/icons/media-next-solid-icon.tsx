/*
 * Draws a triangle pointing right whose tip runs into an upright bar, 22 units wide, all traced as
 * one outline.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MediaNextSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M211 216q0 4.6-3.2 7.8q-3.2 3.2-7.8 3.2q-4.6 0-7.8-3.2q-3.2-3.2-3.2-7.8v-63.8l-115 71.9q-9.4 5.9-19.2 .5q-9.7-5.3-9.8-16.5v-160.2q.1-11.2 9.8-16.5q9.8-5.4 19.2 .5l115 71.9v-63.8q0-4.6 3.2-7.8q3.2-3.2 7.8-3.2q4.6 0 7.8 3.2q3.2 3.2 3.2 7.8z" />;
}
