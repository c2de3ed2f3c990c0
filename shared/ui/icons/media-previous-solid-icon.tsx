import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function MediaPreviousSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M208 47.88v160.24a16 16 0 0 1-24.43 13.43L64 146.77V216a8 8 0 0 1-16 0V40a8 8 0 0 1 16 0v69.23l119.57-74.78A15.95 15.95 0 0 1 208 47.88" />;
}
