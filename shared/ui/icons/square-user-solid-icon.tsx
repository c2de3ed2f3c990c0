import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function SquareUserSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M172 120a44 44 0 1 1-44-44 44 44 0 0 1 44 44m52-72v160a16 16 0 0 1-16 16H48a16 16 0 0 1-16-16V48a16 16 0 0 1 16-16h160a16 16 0 0 1 16 16m-16 160V48H48v160h3.67a80.6 80.6 0 0 1 26.07-38.25q3.08-2.48 6.36-4.62a4 4 0 0 1 4.81.33 59.82 59.82 0 0 0 78.18 0 4 4 0 0 1 4.81-.33q3.28 2.15 6.36 4.62A80.6 80.6 0 0 1 204.33 208z" />;
}
