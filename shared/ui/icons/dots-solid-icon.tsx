import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function DotsSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M144 128a16 16 0 1 1-16-16 16 16 0 0 1 16 16m-84-16a16 16 0 1 0 16 16 16 16 0 0 0-16-16m136 0a16 16 0 1 0 16 16 16 16 0 0 0-16-16" />;
}
