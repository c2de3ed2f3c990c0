/*
 * Draws a dot of radius 32 centred over a wide V with rounded ends; the inner corner of the V lies
 * at (128, 153.8).
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function VuduvuMarkIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M96 60c0-17.7 14.3-32 32-32c17.7 0 32 14.3 32 32c0 17.7-14.3 32-32 32c-17.7 0-32-14.3-32-32zM128 153.8l60.4-94.8c8.3-13.1 25.6-16.9 38.6-8.6c6.3 4 10.7 10.3 12.3 17.5c1.6 7.3 .3 14.9-3.7 21.1l-84 132c-2.2 3.5-5.1 6.4-8.6 8.6c-13 8.3-30.3 4.5-38.6-8.6l-84-132c-8.3-13-4.5-30.3 8.6-38.6c6.2-4 13.8-5.3 21.1-3.7c7.2 1.6 13.5 6 17.5 12.3z" />;
}
