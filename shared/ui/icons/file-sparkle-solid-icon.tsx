/*
 * Draws a page with its folded corner and a four-pointed sparkle cut out. Both are wound against
 * the page, so a replacement shape must keep that direction to remain a hole.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function FileSparkleSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M213.7 82.3c1.5 1.5 2.3 3.6 2.3 5.7v128c0 8.8-7.2 16-16 16h-144c-8.8 0-16-7.2-16-16v-176c0-8.8 7.2-16 16-16h96c2.1 0 4.2 .8 5.7 2.3zM152 88h44l-44-44zM134.1 104.7c-.6-2.2-2.4-4-4.6-4.5c-3.3-.8-6.7 1.2-7.6 4.5q-8.2 33-41.2 41.2c-2.2 .6-4 2.4-4.5 4.6c-.8 3.3 1.2 6.7 4.5 7.6q33 8.2 41.2 41.2c.6 2.2 2.4 4 4.6 4.5c3.3 .8 6.7-1.2 7.6-4.5q8.2-33 41.2-41.2c2.2-.6 4-2.4 4.5-4.6c.8-3.3-1.2-6.7-4.5-7.6q-33-8.2-41.2-41.2z" />;
}
