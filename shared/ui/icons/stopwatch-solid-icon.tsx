/*
 * Draws a dial of radius 96 around (128, 136), with a slanted hand and a separate button bar
 * above.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function StopwatchSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M128 40a96 96 0 1 0 96 96 96.11 96.11 0 0 0-96-96m45.66 61.66-40 40a8 8 0 0 1-11.32-11.32l40-40a8 8 0 0 1 11.32 11.32M96 16a8 8 0 0 1 8-8h48a8 8 0 0 1 0 16h-48a8 8 0 0 1-8-8" />;
}
