/*
 * Draws an open eye in two tones. The iris appears twice: first as a faint fill without a stroke,
 * then as a full-strength ring above it. Keep the centre and radius of both circles equal, or they
 * drift apart.
 */
import { Circle, Path } from 'react-native-svg';

import { NUCLEO_DUO_OPACITY } from '@/shared/ui/icons/icon-constants';
import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function EyeOpenIcon({ size, color }: IconProps) {
  return (
    <StrokeIcon size={size} color={color}>
      <Circle cx={9} cy={11.5} r={2.75} fill={color} fillOpacity={NUCLEO_DUO_OPACITY} stroke="none" />
      <Path d="M2 10.25C3.6 7.7 6.15 6.25 9 6.25S14.4 7.7 16 10.25" />
      <Circle cx={9} cy={11.5} r={2.75} />
      <Path d="M3.85 8.1 2.5 6.25" />
      <Path d="M7.2 6.45 6.75 4" />
      <Path d="M10.8 6.45 11.25 4" />
      <Path d="M14.15 8.1 15.5 6.25" />
    </StrokeIcon>
  );
}
