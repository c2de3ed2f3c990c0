/*
 * Draws an almond-shaped eye outline around a circular iris. Both are centred on (9, 9) and take
 * the weight the caller passes through StrokeIcon.
 */
import { Circle, Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function EyeIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M1.5 9C3.2 5.9 5.9 4 9 4S14.8 5.9 16.5 9C14.8 12.1 12.1 14 9 14S3.2 12.1 1.5 9Z" />
      <Circle cx={9} cy={9} r={2.25} />
    </StrokeIcon>
  );
}
