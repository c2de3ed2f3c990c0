/*
 * Draws a rounded rectangular speech bubble with a tail at the lower left; strokeWidth is neither
 * read nor handed on to StrokeIcon.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function MessageIcon({ size, color }: IconProps) {
  return (
    <StrokeIcon size={size} color={color}>
      <Path d="M4.75 2.25H13.25A2.5 2.5 0 0 1 15.75 4.75V10.75A2.5 2.5 0 0 1 13.25 13.25H9L5.25 16.25V13.25H4.75A2.5 2.5 0 0 1 2.25 10.75V4.75A2.5 2.5 0 0 1 4.75 2.25Z" />
    </StrokeIcon>
  );
}
