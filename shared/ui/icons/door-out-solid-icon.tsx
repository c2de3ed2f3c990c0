import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function DoorOutSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M124 216a12 12 0 0 1-12 12H48a12 12 0 0 1-12-12V40a12 12 0 0 1 12-12h64a12 12 0 0 1 0 24H60v152h52a12 12 0 0 1 12 12m108.49-96.49-40-40a12 12 0 0 0-17 17L195 116h-83a12 12 0 0 0 0 24h83l-19.52 19.51a12 12 0 0 0 17 17l40-40a12 12 0 0 0 .01-17" />;
}
