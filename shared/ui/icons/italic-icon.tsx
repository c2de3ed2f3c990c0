import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function ItalicIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M204 56a12 12 0 0 1-12 12h-31.35l-40 120H144a12 12 0 0 1 0 24H64a12 12 0 0 1 0-24h31.35l40-120H112a12 12 0 0 1 0-24h80a12 12 0 0 1 12 12" />;
}
