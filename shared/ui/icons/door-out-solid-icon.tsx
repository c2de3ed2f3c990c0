/*
 * Draws a door panel with an arrow leaving it to the right. The knob at (108, 128) is a hole
 * because its circle is wound against the panel; the arrow is a separate shape.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function DoorOutSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M118 28c9.9 0 18 8.1 18 18v164c0 9.9-8.1 18-18 18h-72c-9.9 0-18-8.1-18-18v-164c0-9.9 8.1-18 18-18zM244.5 119.5c2.2 2.3 3.5 5.3 3.5 8.5c0 3.2-1.3 6.2-3.5 8.5l-36 36c-4.7 4.7-12.3 4.7-17 0c-4.7-4.7-4.7-12.3 0-17l15.5-15.5h-43c-6.6 0-12-5.4-12-12c0-6.6 5.4-12 12-12h43l-15.5-15.5c-4.7-4.7-4.7-12.3 0-17c2.3-2.2 5.3-3.5 8.5-3.5c3.2 0 6.2 1.3 8.5 3.5zM108 115c-7.2 0-13 5.8-13 13c0 7.2 5.8 13 13 13c7.2 0 13-5.8 13-13c0-7.2-5.8-13-13-13z" />;
}
