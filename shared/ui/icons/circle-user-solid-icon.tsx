/*
 * Draws a disc with a head and shoulders cut out. Both cut-outs run against the disc's direction,
 * which is what makes them holes under nonzero filling.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function CircleUserSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M24 128c0-57.4 46.6-104 104-104c57.4 0 104 46.6 104 104c0 57.4-46.6 104-104 104c-57.4 0-104-46.6-104-104zM90 104c0 21 17 38 38 38c21 0 38-17 38-38c0-21-17-38-38-38c-21 0-38 17-38 38zM191.2 186.4q-5.4-8.7-14.9-15.2q-19.1-13.2-48.3-13.2q-29.2 0-48.3 13.2q-9.5 6.5-14.9 15.2c16.3 17.6 39.2 27.6 63.2 27.6c24 0 46.9-10 63.2-27.6z" />;
}
