import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function MediaNextSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M208 40v176a8 8 0 0 1-16 0v-69.23L72.43 221.55A15.95 15.95 0 0 1 48 208.12V47.88a15.95 15.95 0 0 1 24.43-13.43L192 109.23V40a8 8 0 0 1 16 0" />;
}
