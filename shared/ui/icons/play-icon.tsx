/*
 * Draws a right-pointing triangle that is both filled and stroked, so StrokeIcon's round joins
 * soften its three corners.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function PlayIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M5 3.25 14.25 9 5 14.75Z" fill={color} />
    </StrokeIcon>
  );
}
