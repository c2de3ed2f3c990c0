/*
 * Draws a globe from a circle, a narrow ellipse and a middle line. The three share the 7.25
 * radius, so they meet at the rim.
 */
import { Circle, Ellipse, Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function GlobeIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Circle cx={9} cy={9} r={7.25} />
      <Ellipse cx={9} cy={9} rx={3} ry={7.25} />
      <Path d="M1.75 9H16.25" />
    </StrokeIcon>
  );
}
