/*
 * Draws a slanted pen whose tip runs into a written line along the bottom; the last subpath is the
 * pen's upper end.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function PenWritingSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="m227.32 73.37-44.69-44.68a16 16 0 0 0-22.63 0L36.69 152A15.86 15.86 0 0 0 32 163.31V208a16 16 0 0 0 16 16h168a8 8 0 0 0 0-16H115.32l112-112a16 16 0 0 0 0-22.63M192 108.69 147.32 64l24-24L216 84.69Z" />;
}
