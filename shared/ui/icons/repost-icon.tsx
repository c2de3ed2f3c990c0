/*
 * Draws two bent arrows, the upper one pointing right and the lower one left. No strokeWidth is
 * passed on, so StrokeIcon's default applies.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function RepostIcon({ size, color }: IconProps) {
  return (
    <StrokeIcon size={size} color={color}>
      <Path d="M5.75 10.5 3 13.25 5.75 16" />
      <Path d="M15.25 8.75V10.75A2.5 2.5 0 0 1 12.75 13.25H3.25" />
      <Path d="M12.25 2 15 4.75 12.25 7.5" />
      <Path d="M2.75 9.25V7.25A2.5 2.5 0 0 1 5.25 4.75H14.75" />
    </StrokeIcon>
  );
}
