import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function CheckDoubleSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="m152.41 88.56-89.6 88a12 12 0 0 1-16.82 0l-38.4-37.71a12 12 0 0 1 16.82-17.13l30 29.46 81.19-79.74a12 12 0 0 1 16.82 17.12Zm96.15-17a12 12 0 0 0-17-.15l-81.16 79.77-7.88-7.74a12 12 0 0 0-16.82 17.12l16.29 16a12 12 0 0 0 16.82 0l89.6-88a12 12 0 0 0 .15-16.97Z" />;
}
