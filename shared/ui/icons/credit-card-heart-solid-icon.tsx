/*
 * Draws a payment card with a heart at its lower right. The stripe is a hole wound against the
 * card, and the card's edge curves around the heart, so moving the heart means reshaping that
 * edge.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function CreditCardHeartSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M32 48h192c8.8 0 16 7.2 16 16v65.8q-11.4-7.5-26-7.6q-11.7 0-21.8 4.9q-2.2 1.1-4.2 2.3q-2-1.2-4.2-2.3q-10.1-4.9-21.8-4.9q-20 .1-34.1 14.2q-11.1 11.1-13.5 25.9c-1.5 1.5-2.4 3.6-2.4 5.7c0 1.9 .6 3.6 1.8 5.1q.9 17.7 13.1 34.9h-94.9c-8.8 0-16-7.2-16-16v-128c0-8.8 7.2-16 16-16zM32 64v24h192v-24zM246.2 170.5c0 36.4-53.9 65.8-56.2 67.1c-1.3 .6-2.7 .6-4 0c-2.3-1.3-56.2-30.7-56.2-67.1c0-17.8 14.4-32.2 32.2-32.3c10.7 0 20.1 4.7 26 12.5c5.9-7.8 15.3-12.5 26-12.5c17.8 .1 32.2 14.5 32.2 32.3z" />;
}
