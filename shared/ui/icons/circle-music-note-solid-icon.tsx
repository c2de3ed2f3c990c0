import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function CircleMusicNoteSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="m210.3 56.34-80-24A8 8 0 0 0 120 40v108.26A48 48 0 1 0 136 184V98.75l69.7 20.91A8 8 0 0 0 216 112V64a8 8 0 0 0-5.7-7.66" />;
}
