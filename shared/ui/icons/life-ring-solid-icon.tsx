/*
 * Draws a life ring: a disc with a round centre hole and two wedge holes, above and below, that
 * leave the side sections filled.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function LifeRingSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M128 24a104 104 0 1 0 104 104A104.11 104.11 0 0 0 128 24M96 128a32 32 0 1 1 32 32 32 32 0 0 1-32-32m88.28-67.6-28.49 28.5a47.84 47.84 0 0 0-55.58 0L71.72 60.4a87.83 87.83 0 0 1 112.56 0M71.72 195.6l28.49-28.5a47.84 47.84 0 0 0 55.58 0l28.49 28.5a87.83 87.83 0 0 1-112.56 0" />;
}
