/*
 * Draws a single note, with its round head, stem and flag joined in one closed outline.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MusicNoteSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="m210.3 56.34-80-24A8 8 0 0 0 120 40v108.26A48 48 0 1 0 136 184V98.75l69.7 20.91A8 8 0 0 0 216 112V64a8 8 0 0 0-5.7-7.66" />;
}
