/*
 * Draws an outlined four-pointed star around (7.75, 9.75) and a small plus that crosses at (14.25,
 * 3.75), clear of the star's upper right side.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function SparklesIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M7.75 3.75C8.3 7.4 10.1 9.2 13.75 9.75 10.1 10.3 8.3 12.1 7.75 15.75 7.2 12.1 5.4 10.3 1.75 9.75 5.4 9.2 7.2 7.4 7.75 3.75Z" />
      <Path d="M14.25 1.75V5.75M12.25 3.75H16.25" />
    </StrokeIcon>
  );
}
