import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function ReplySolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M232 200a8 8 0 0 1-16 0 88.1 88.1 0 0 0-88-88H88v40a8 8 0 0 1-13.66 5.66l-48-48a8 8 0 0 1 0-11.32l48-48A8 8 0 0 1 88 56v40h40a104.11 104.11 0 0 1 104 104" />;
}
