/*
 * Draws two slider tracks with round knobs of radius 28, the upper centred at x 104 and the lower
 * at 168.
 */
import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function EqualizerSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M32 80a8 8 0 0 1 8-8h37.17a28 28 0 0 1 53.66 0H216a8 8 0 0 1 0 16h-85.17a28 28 0 0 1-53.66 0H40a8 8 0 0 1-8-8m184 88h-21.17a28 28 0 0 0-53.66 0H40a8 8 0 0 0 0 16h101.17a28 28 0 0 0 53.66 0H216a8 8 0 0 0 0-16" />;
}
