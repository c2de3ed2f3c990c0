/*
 * Draws a framed picture with a plus. The frame stays open at the top right, from (8.75, 2.75)
 * round to (15.25, 9.25), to leave room for the plus centred on (13.75, 4.25).
 */
import { Circle, Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function ImagePlusIcon({ size, color }: IconProps) {
  return (
    <StrokeIcon size={size} color={color}>
      <Path d="M3.35 14.65 9.01 8.99A1.75 1.75 0 0 1 11.485 8.99L15.25 12.755" />
      <Path d="M13.75 1.75V6.75" />
      <Path d="M8.75 2.75H4.75A2 2 0 0 0 2.75 4.75V13.25A2 2 0 0 0 4.75 15.25H13.25A2 2 0 0 0 15.25 13.25V9.25" />
      <Path d="M11.25 4.25H16.25" />
      <Circle cx={6.25} cy={6.25} r={1.25} fill={color} stroke="none" />
    </StrokeIcon>
  );
}
