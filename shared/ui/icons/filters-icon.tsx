/*
 * Draws three horizontal lines that shorten downwards, 13.5, 8 and 3 units long, each centred on x
 * 9.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function FiltersIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M2.25 4.5H15.75M5 9H13M7.5 13.5H10.5" />
    </StrokeIcon>
  );
}
