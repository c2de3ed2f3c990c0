/*
 * Draws a filled chevron pointing right; a caller's strokeWidth has no effect, as the outline
 * fixes the weight.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ChevronRightSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="m184.49 136.49-80 80a12 12 0 0 1-17-17L159 128 87.51 56.49a12 12 0 1 1 17-17l80 80a12 12 0 0 1-.02 17" />;
}
