/*
 * Draws a full figure between two partial ones. The side figures mirror each other around x 9, as
 * 4.1 and 13.9 do, so a change to one path needs its mirror in the other.
 */
import { Circle, Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function CommunityIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Circle cx={9} cy={6.25} r={2.5} />
      <Path d="M4.75 14.75A4.3 4.3 0 0 1 13.25 14.75Z" />
      <Path d="M4.1 8.6A1.9 1.9 0 0 1 3.9 4.9M1.5 13.25A3.6 3.6 0 0 1 3.25 10.9" />
      <Path d="M13.9 8.6A1.9 1.9 0 0 0 14.1 4.9M16.5 13.25A3.6 3.6 0 0 0 14.75 10.9" />
    </StrokeIcon>
  );
}
