/*
 * Draws a closed padlock whose shackle opening is a hole, wound against the single outline of body
 * and shackle.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function LockSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M208 80h-32V56a48 48 0 0 0-96 0v24H48a16 16 0 0 0-16 16v112a16 16 0 0 0 16 16h160a16 16 0 0 0 16-16V96a16 16 0 0 0-16-16M96 56a32 32 0 0 1 64 0v24H96Z" />;
}
