/*
 * Draws a paper plane pointing right. DART is laid out on the 18-unit grid that StrokeIcon uses,
 * so Glyph needs NUCLEO_VIEWBOX to scale it correctly.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import { NUCLEO_VIEWBOX } from '@/shared/ui/icons/icon-constants';
import type { IconProps } from '@/shared/ui/icons/icon-props';

/**
 * The slot between y=8.25 and y=9.75 is part of this one outline.
 */
const DART =
  'M1.69 3.81A1.2 1.2 0 0 1 3.35 2.4L15.28 8A1.1 1.1 0 0 1 15.28 10L3.35 15.6A1.2 1.2 0 0 1 1.69 14.19L2.8 10.12A0.5 .5 0 0 1 3.28 9.75L8.5 9.75A0.75 .75 0 0 0 8.5 8.25L3.28 8.25A0.5 .5 0 0 1 2.8 7.88Z';

export function PaperPlaneIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path={DART} viewBox={NUCLEO_VIEWBOX} />;
}
