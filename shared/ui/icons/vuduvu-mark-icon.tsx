import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function VuduvuMarkIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="m241.73 135-52 72a12 12 0 0 1-19.46 0L76 76.5 33.73 135a12 12 0 1 1-19.46-14l52-72a12 12 0 0 1 19.46 0L180 179.5l42.27-58.5a12 12 0 1 1 19.46 14" />;
}
