/*
 * Draws an arrow pointing left as one closed outline, its head touching x=16 and its tail widening
 * and curving down to the lower right.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ReplySolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M98.3 197.7l-80-80c-1.5-1.5-2.3-3.6-2.3-5.7c0-2.1 .8-4.2 2.3-5.7l80-80c2.3-2.3 5.8-2.9 8.8-1.7c3 1.2 4.9 4.2 4.9 7.4v40.4c25.9 2.2 54.6 14.9 78.2 34.9c28.3 24.1 46 55.1 49.7 87.3c.6 5.2-2.2 10.1-6.9 12.3c-4.7 2.2-10.2 1.1-13.8-2.7c-10.9-11.7-50.1-48.7-107.2-52v39.8c0 3.2-1.9 6.2-4.9 7.4c-3 1.2-6.5 .6-8.8-1.7z" />;
}
