/*
 * Draws a disc with a music note cut out of it. The disc runs clockwise and the note
 * anticlockwise, so the default nonzero fill rule turns the note into a hole.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function CircleMusicNoteSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M24 128c0-57.4 46.6-104 104-104c57.4 0 104 46.6 104 104c0 57.4-46.6 104-104 104c-57.4 0-104-46.6-104-104zM173 81.6l-49.6-14.9c-1.5-.5-3.1-.2-4.4 .8c-1.2 .9-2 2.4-2 3.9v67.2c-6.8-6.1-16-8.8-25.1-7.1c-9 1.6-16.7 7.2-21 15.3c-4.3 8.1-4.6 17.7-.9 26.1c3.8 8.4 11.2 14.5 20 16.7c8.9 2.2 18.3 .2 25.6-5.4c7.2-5.7 11.4-14.3 11.4-23.5v-52.8l43.2 12.9c1.5 .5 3.1 .2 4.4-.7c1.2-1 2-2.5 2-4v-29.8c0-2.2-1.5-4.1-3.6-4.7z" />;
}
