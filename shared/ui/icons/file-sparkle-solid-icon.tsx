import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function FileSparkleSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="m213.66 82.34-56-56A8 8 0 0 0 152 24H56a16 16 0 0 0-16 16v176a16 16 0 0 0 16 16h144a16 16 0 0 0 16-16V88a8 8 0 0 0-2.34-5.66M152 88V44l44 44Z" />;
}
