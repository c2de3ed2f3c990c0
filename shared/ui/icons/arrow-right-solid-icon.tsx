/*
 * Draws the mirror image of `ArrowLeftSolidIcon`: the shaft runs from 40 to 187 across, not from
 * 216 to 69.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ArrowRightSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="m224.49 136.49-72 72a12 12 0 0 1-17-17L187 140H40a12 12 0 0 1 0-24h147l-51.49-51.52a12 12 0 0 1 17-17l72 72a12 12 0 0 1-.02 17.01" />;
}
