/*
 * Draws a check mark as one open line: down from the left to (6.75, 13.75), then up to the right.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function CheckIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M3 9.75 6.75 13.75 15 4.5" />
    </StrokeIcon>
  );
}
