/*
 * Draws a plus as one outline rather than two crossing bars, with arms 24 units thick.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function PlusSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M228 128a12 12 0 0 1-12 12h-76v76a12 12 0 0 1-24 0v-76H40a12 12 0 0 1 0-24h76V40a12 12 0 0 1 24 0v76h76a12 12 0 0 1 12 12" />;
}
