/*
 * Draws an arrow to the upper right with two open lines, shaft and corner, so the caller's
 * `strokeWidth` sets its weight.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function ArrowUpRightIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M3.75 14.25 14 4" />
      <Path d="M6.25 3.75H14.25V11.75" />
    </StrokeIcon>
  );
}
