/*
 * Draws a rounded square from 32 to 224 with a person inside: a head of radius 38 and shoulders
 * that end at y=206.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function SquareUserSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M56 32h144c13.3 0 24 10.7 24 24v144c0 13.3-10.7 24-24 24h-144c-13.3 0-24-10.7-24-24v-144c0-13.3 10.7-24 24-24zM90 104c0 21 17 38 38 38c21 0 38-17 38-38c0-21-17-38-38-38c-21 0-38 17-38 38zM58.3 206h139.4q-2.3-21.7-21.4-34.8q-19.1-13.2-48.3-13.2q-29.2 0-48.3 13.2q-19.1 13.1-21.4 34.8z" />;
}
