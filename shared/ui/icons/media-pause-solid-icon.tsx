/*
 * Draws two upright rounded bars, each 72 units wide, with a 32-unit gap centred on x 128.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MediaPauseSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M216 48v160a16 16 0 0 1-16 16h-40a16 16 0 0 1-16-16V48a16 16 0 0 1 16-16h40a16 16 0 0 1 16 16M96 32H56a16 16 0 0 0-16 16v160a16 16 0 0 0 16 16h40a16 16 0 0 0 16-16V48a16 16 0 0 0-16-16" />;
}
