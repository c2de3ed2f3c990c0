/*
 * Draws a framed board with a person in front at the lower left; the head is a circle of radius 32
 * around (104, 136).
 */
import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function TrainerSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M216 40H40a16 16 0 0 0-16 16v144a16 16 0 0 0 16 16h13.39a8 8 0 0 0 7.23-4.57 48 48 0 0 1 86.76 0 8 8 0 0 0 7.23 4.57H216a16 16 0 0 0 16-16V56a16 16 0 0 0-16-16M104 168a32 32 0 1 1 32-32 32 32 0 0 1-32 32m112 32h-56.57a64 64 0 0 0-13.16-16H192a8 8 0 0 0 8-8V80a8 8 0 0 0-8-8H64a8 8 0 0 0-8 8v96a8 8 0 0 0 6 7.75A63.7 63.7 0 0 0 48.57 200H40V56h176Z" />;
}
