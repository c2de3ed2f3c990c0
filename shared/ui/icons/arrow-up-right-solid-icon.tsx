/*
 * Draws an arrow to the upper right with its weight in the outline; `ArrowUpRightIcon` takes a
 * `strokeWidth` instead.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ArrowUpRightSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M204 64v104a12 12 0 0 1-24 0V93L72.49 200.49a12 12 0 0 1-17-17L163 76H88a12 12 0 0 1 0-24h104a12 12 0 0 1 12 12" />;
}
