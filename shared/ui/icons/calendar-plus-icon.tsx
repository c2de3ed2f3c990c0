/*
 * Draws a calendar page with two pegs and a plus 5 units across, centred at 9, 9.75; the lines
 * take the caller's `strokeWidth`.
 */
import { Path, Rect } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function CalendarPlusIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Rect x={2.25} y={3.5} width={13.5} height={12.25} rx={2} />
      <Path d="M5.75 1.75V4.25M12.25 1.75V4.25" />
      <Path d="M9 7.25V12.25M6.5 9.75H11.5" />
    </StrokeIcon>
  );
}
