/*
 * Draws a record of radius 104 around (128, 128); the inner subpaths are two quarter-circle glints
 * and the ring around the centre hole.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MusicAlbumSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M128 24a104 104 0 1 0 104 104A104.11 104.11 0 0 0 128 24M72 128a8 8 0 0 1-16 0 72.08 72.08 0 0 1 72-72 8 8 0 0 1 0 16 56.06 56.06 0 0 0-56 56m32 0a24 24 0 1 1 24 24 24 24 0 0 1-24-24m24 72a8 8 0 0 1 0-16 56.06 56.06 0 0 0 56-56 8 8 0 0 1 16 0 72.08 72.08 0 0 1-72 72" />;
}
