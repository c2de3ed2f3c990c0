/*
 * Draws three candlesticks, each a body 44 units wide on a wick 20 wide. They don't touch and are
 * centred at 56, 128 and 200 across; the path holds them in the order middle, left, right.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ChartCandlestickSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M138 24v28h2c5.5 0 10 4.5 10 10v64c0 5.5-4.5 10-10 10h-2v40c0 5.5-4.5 10-10 10c-5.5 0-10-4.5-10-10v-40h-2c-5.5 0-10-4.5-10-10v-64c0-5.5 4.5-10 10-10h2v-28c0-5.5 4.5-10 10-10c5.5 0 10 4.5 10 10zM66 60v32h2c5.5 0 10 4.5 10 10v60c0 5.5-4.5 10-10 10h-2v32c0 5.5-4.5 10-10 10c-5.5 0-10-4.5-10-10v-32h-2c-5.5 0-10-4.5-10-10v-60c0-5.5 4.5-10 10-10h2v-32c0-5.5 4.5-10 10-10c5.5 0 10 4.5 10 10zM210 84v32h2c5.5 0 10 4.5 10 10v56c0 5.5-4.5 10-10 10h-2v40c0 5.5-4.5 10-10 10c-5.5 0-10-4.5-10-10v-40h-2c-5.5 0-10-4.5-10-10v-56c0-5.5 4.5-10 10-10h2v-32c0-5.5 4.5-10 10-10c5.5 0 10 4.5 10 10z" />;
}
