import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function VoiceCaptionSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M224 48H32a16 16 0 0 0-16 16v128a16 16 0 0 0 16 16h192a16 16 0 0 0 16-16V64a16 16 0 0 0-16-16M116 162.64a40 40 0 1 1 0-69.28 8 8 0 1 1-8 13.85 24 24 0 1 0 0 41.58 8 8 0 0 1 8 13.85m80 0a40 40 0 1 1 0-69.28 8 8 0 1 1-8 13.85 24 24 0 1 0 0 41.58 8 8 0 0 1 8 13.85" />;
}
