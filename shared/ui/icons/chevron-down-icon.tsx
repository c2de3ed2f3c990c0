/*
 * Draws an open chevron pointing down, as one line whose tip is at x 9, the middle of the 18-unit
 * grid.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function ChevronDownIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M2.75 6.5 9 12.75 15.25 6.5" />
    </StrokeIcon>
  );
}
