/*
 * Draws a solid speech bubble with its tail at the lower left, from one outline without holes, so
 * its direction does not matter.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MessageSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M184.7 28q17.9 0 30.6 12.7q12.7 12.7 12.7 30.6v80q0 18-12.7 30.7q-12.7 12.7-30.6 12.7h-53.2l-47.3 37.8c-4.3 3.4-10.6 2.7-14-1.6c-1.4-1.8-2.2-4-2.2-6.2v-30.1q-15.8-1.1-27.3-12.6q-12.7-12.7-12.7-30.7v-80q0-17.9 12.7-30.6q12.7-12.7 30.6-12.7z" />;
}
