import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function BoldIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M185.08 114.46A48 48 0 0 0 148 36H80a12 12 0 0 0-12 12v152a12 12 0 0 0 12 12h80a52 52 0 0 0 25.08-97.54M92 60h56a24 24 0 0 1 0 48H92Zm68 128H92v-56h68a28 28 0 0 1 0 56" />;
}
