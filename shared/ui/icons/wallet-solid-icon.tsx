/*
 * Draws a wallet with a flap along the top and a round clasp of radius 12 around (180, 132).
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function WalletSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M216 64H56a8 8 0 0 1 0-16h136a8 8 0 0 0 0-16H56a24 24 0 0 0-24 24v128a24 24 0 0 0 24 24h160a16 16 0 0 0 16-16V80a16 16 0 0 0-16-16m-36 80a12 12 0 1 1 12-12 12 12 0 0 1-12 12" />;
}
