/*
 * Draws a box left open at its upper right corner, where a curved arrow leaves it. The line width
 * is StrokeIcon's default.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function ShareIcon({ size, color }: IconProps) {
  return (
    <StrokeIcon size={size} color={color}>
      <Path d="M7.5 3.25H5.25A2.5 2.5 0 0 0 2.75 5.75V12.75A2.5 2.5 0 0 0 5.25 15.25H12.25A2.5 2.5 0 0 0 14.75 12.75V10.75" />
      <Path d="M12.75 2 15.75 5 12.75 8" />
      <Path d="M15.5 5H12.5A5 5 0 0 0 7.5 10V10.75" />
    </StrokeIcon>
  );
}
