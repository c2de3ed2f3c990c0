/*
 * Draws a filled chevron pointing up, its rounded ends and tip traced as one outline with no
 * stroke involved.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ChevronUpSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M216.49 168.49a12 12 0 0 1-17 0L128 97l-71.51 71.49a12 12 0 0 1-17-17l80-80a12 12 0 0 1 17 0l80 80a12 12 0 0 1 0 17" />;
}
