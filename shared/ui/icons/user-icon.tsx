/*
 * Draws a head above a half circle of radius 5.75 for the shoulders, which is left open at the
 * bottom.
 */
import { Circle, Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function UserIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Circle cx={9} cy={5.25} r={3} />
      <Path d="M3.25 15.75A5.75 5.75 0 0 1 14.75 15.75" />
    </StrokeIcon>
  );
}
