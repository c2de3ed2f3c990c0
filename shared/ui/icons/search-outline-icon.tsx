/*
 * Draws a magnifier whose handle starts at 11.4 on the diagonal, just outside the rim, which
 * crosses it at about 11.21.
 */
import { Circle, Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function SearchOutlineIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M11.4 11.4 15.75 15.75" />
      <Circle cx={7.5} cy={7.5} r={5.25} />
    </StrokeIcon>
  );
}
