/*
 * Draws a cup filled in the icon colour, with outlined handles. The stem starts at y=11.25,
 * exactly where the cup's curve ends (7.5 + 3.75).
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function TrophyIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M5.25 2.5H12.75V7.5A3.75 3.75 0 0 1 5.25 7.5Z" fill={color} />
      <Path d="M5 4H2.25V5A3 3 0 0 0 5.25 8M13 4H15.75V5A3 3 0 0 1 12.75 8" />
      <Path d="M9 11.25V15.25M5.75 15.5H12.25" />
    </StrokeIcon>
  );
}
