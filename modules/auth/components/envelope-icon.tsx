/*
 * Draws an envelope in two tones: a translucent flap without a stroke first, then the body and the
 * fold line over it. Both flap shapes meet at 9, 10.25, the horizontal middle of the body.
 */
import { Path, Rect } from 'react-native-svg';

import { NUCLEO_DUO_OPACITY } from '@/shared/ui/icons/icon-constants';
import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function EnvelopeIcon({ size, color }: IconProps) {
  return (
    <StrokeIcon size={size} color={color}>
      <Path
        d="M1.75 6.25V5.25A2 2 0 0 1 3.75 3.25H14.25A2 2 0 0 1 16.25 5.25V6.25L9 10.25Z"
        fill={color}
        fillOpacity={NUCLEO_DUO_OPACITY}
        stroke="none"
      />
      <Rect x={1.75} y={3.25} width={14.5} height={11.5} rx={2} />
      <Path d="M1.75 6.25 9 10.25 16.25 6.25" />
    </StrokeIcon>
  );
}
