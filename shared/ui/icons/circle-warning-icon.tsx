/*
 * Draws a ringed exclamation mark. Its dot is filled and has no stroke, so its radius stays 1
 * whatever strokeWidth is passed.
 */
import { Circle, Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function CircleWarningIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Circle cx={9} cy={9} r={7.25} />
      <Path d="M9 5.25V9.5" />
      <Circle cx={9} cy={12.4} r={1} fill={color} stroke="none" />
    </StrokeIcon>
  );
}
