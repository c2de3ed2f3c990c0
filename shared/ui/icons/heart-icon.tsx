/*
 * Draws a heart as one closed line, mirrored around x 9, with its notch at y 5.47 and its lower
 * point at y 16.05.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function HeartIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M16.65 7.09C16.65 11.94 9 16.05 9 16.05S1.35 11.94 1.35 7.09A3.97 3.97 0 0 1 5.32 3.12C6.98 3.12 8.41 4.03 9 5.47 9.59 4.03 11.02 3.12 12.68 3.12A3.97 3.97 0 0 1 16.65 7.09Z" />
    </StrokeIcon>
  );
}
