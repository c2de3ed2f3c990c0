/*
 * Draws three centred bars that get shorter downwards: 232, 152 and 72 units wide with their round
 * ends.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function BarsFilterSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M204 136a12 12 0 0 1-12 12H64a12 12 0 0 1 0-24h128a12 12 0 0 1 12 12m28-60H24a12 12 0 0 0 0 24h208a12 12 0 0 0 0-24m-80 96h-48a12 12 0 0 0 0 24h48a12 12 0 0 0 0-24" />;
}
