/*
 * Draws a cross from two diagonals between 4 and 14; a strokeWidth passed in is not handed on.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function CloseIcon({ size, color }: IconProps) {
  return (
    <StrokeIcon size={size} color={color}>
      <Path d="M4 4 14 14" />
      <Path d="M14 4 4 14" />
    </StrokeIcon>
  );
}
