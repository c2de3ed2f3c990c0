import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function MessageSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M232 56v128a16 16 0 0 1-16 16h-60.43l-13.68 23.94a16 16 0 0 1-27.78 0L100.43 200H40a16 16 0 0 1-16-16V56a16 16 0 0 1 16-16h176a16 16 0 0 1 16 16" />;
}
