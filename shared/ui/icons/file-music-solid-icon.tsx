/*
 * Draws a page with its folded corner and a music note cut out. The page runs clockwise and both
 * cut-outs anticlockwise; reversing one of them would fill it in under the nonzero rule.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function FileMusicSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M213.7 82.3c1.5 1.5 2.3 3.6 2.3 5.7v128c0 8.8-7.2 16-16 16h-144c-8.8 0-16-7.2-16-16v-176c0-8.8 7.2-16 16-16h96c2.1 0 4.2 .8 5.7 2.3zM152 88h44l-44-44zM162.8 114.7l-41.6-12.4c-1.3-.4-2.6-.2-3.7 .6c-1 .8-1.7 2-1.7 3.3v56.3c-5.7-5.1-13.4-7.3-21-5.9c-7.6 1.3-14.1 6.1-17.7 12.9c-3.6 6.8-3.8 14.8-.7 21.8c3.2 7 9.3 12.2 16.8 14.1c7.5 1.8 15.3 .1 21.4-4.6c6-4.7 9.6-12 9.6-19.7v-44.3l36.2 10.9c1.3 .3 2.6 .1 3.7-.7c1-.8 1.7-2 1.7-3.3v-25c0-1.8-1.2-3.4-3-4z" />;
}
