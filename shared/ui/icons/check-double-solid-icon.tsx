/*
 * Draws two ticks as separate outlines. The left one is whole, while the right one has a shorter
 * short arm, which keeps a gap between the two in a single colour.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function CheckDoubleSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M232.9 71.6c2.9 0 5.8 1.2 7.9 3.3v.1c2.1 2.1 3.2 5 3.2 7.9c0 3-1.2 5.9-3.4 7.9l-83.8 82.4c-4.3 4.3-11.3 4.3-15.7 0l-15.2-15c-4.5-4.3-4.5-11.5-.2-15.9c4.4-4.4 11.5-4.5 15.9-.1l7.4 7.2l75.9-74.6c2.1-2.1 5-3.3 8-3.2zM67 173.2c-4.3 4.3-11.3 4.3-15.7 0l-35.9-35.3c-4.5-4.4-4.5-11.5-.2-15.9c2.1-2.1 4.9-3.3 7.9-3.4c3 0 5.9 1.2 8 3.3l28.1 27.5l75.9-74.6c4.4-4.3 11.5-4.2 15.9 .2c4.3 4.4 4.3 11.5-.2 15.8z" />;
}
