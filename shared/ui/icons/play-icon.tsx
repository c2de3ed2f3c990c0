import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function PlayIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M234.49 111.07 90.41 22.94A20 20 0 0 0 60 39.87v176.26a20 20 0 0 0 30.41 16.93l144.08-88.13a19.82 19.82 0 0 0 0-33.86M84 208.85V47.15L216.16 128Z" />;
}
