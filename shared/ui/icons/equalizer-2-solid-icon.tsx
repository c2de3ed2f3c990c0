/*
 * Draws three horizontal slider tracks, each split by an upright knob. Every track end stops 24
 * units from its knob: in the top row the bars end at 48 and 128 around a knob from 72 to 104.
 * Moving a knob means moving both ends.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function Equalizer2SolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M84 37h8c6.6 0 12 5.4 12 12v30c0 6.6-5.4 12-12 12h-8c-6.6 0-12-5.4-12-12v-30c0-6.6 5.4-12 12-12zM48 54v20h-16c-5.5 0-10-4.5-10-10c0-5.5 4.5-10 10-10zM128 74v-20h96c5.5 0 10 4.5 10 10c0 5.5-4.5 10-10 10zM164 101h8c6.6 0 12 5.4 12 12v30c0 6.6-5.4 12-12 12h-8c-6.6 0-12-5.4-12-12v-30c0-6.6 5.4-12 12-12zM128 118v20h-96c-5.5 0-10-4.5-10-10c0-5.5 4.5-10 10-10zM208 138v-20h16c5.5 0 10 4.5 10 10c0 5.5-4.5 10-10 10zM108 165c6.6 0 12 5.4 12 12v30c0 6.6-5.4 12-12 12h-8c-6.6 0-12-5.4-12-12v-30c0-6.6 5.4-12 12-12zM32 182h32v20h-32c-5.5 0-10-4.5-10-10c0-5.5 4.5-10 10-10zM224 202h-80v-20h80c5.5 0 10 4.5 10 10c0 5.5-4.5 10-10 10z" />;
}
