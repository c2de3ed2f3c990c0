/*
 * Draws a solid shield from a single outline with no holes: rounded upper corners and sides
 * curving to a lower point.
 */
import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function LawShieldSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M224 56v56c0 52.72-25.52 84.67-46.93 102.19-23.06 18.86-46 25.27-47 25.53a8 8 0 0 1-4.2 0c-1-.26-23.91-6.67-47-25.53C57.52 196.67 32 164.72 32 112V56a16 16 0 0 1 16-16h160a16 16 0 0 1 16 16" />;
}
