/*
 * Draws an arrow to the left; its shaft, 24 units thick, is part of the outline, so `strokeWidth`
 * is ignored.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ArrowLeftSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M228 128a12 12 0 0 1-12 12H69l51.52 51.51a12 12 0 0 1-17 17l-72-72a12 12 0 0 1 0-17l72-72a12 12 0 0 1 17 17L69 116h147a12 12 0 0 1 12 12" />;
}
