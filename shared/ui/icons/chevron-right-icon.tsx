/*
 * Draws an open chevron pointing right, as one line with its tip at (12.75, 9), halfway down the
 * 18-unit grid.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function ChevronRightIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M6.5 2.75 12.75 9 6.5 15.25" />
    </StrokeIcon>
  );
}
