/*
 * Draws a framed picture with a hill line and a sun. The sun is filled and has no stroke, so a
 * heavier strokeWidth does not enlarge it.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function ImageIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M2.75 14.25 7.26 9.74A1.75 1.75 0 0 1 9.74 9.74L14.75 14.75" />
      <Rect x={2.25} y={2.75} width={13.5} height={12.5} rx={2} />
      <Circle cx={11.75} cy={6.5} r={1.25} fill={color} stroke="none" />
    </StrokeIcon>
  );
}
