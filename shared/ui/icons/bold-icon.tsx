/*
 * Draws a letter B as two stacked bowls with a fixed stroke of 2.25: the caller's `strokeWidth`
 * has no effect.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function BoldIcon({ size, color }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={2.25}>
      <Path d="M5.25 3H9.5A3 3 0 0 1 9.5 9H5.25ZM5.25 9H10.25A3 3 0 0 1 10.25 15H5.25Z" />
    </StrokeIcon>
  );
}
