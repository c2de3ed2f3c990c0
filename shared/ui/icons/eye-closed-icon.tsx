/*
 * Draws a shut eye: a lid curving downwards with four lashes below it, mirrored around x 9. A
 * strokeWidth passed in is not handed on.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function EyeClosedIcon({ size, color }: IconProps) {
  return (
    <StrokeIcon size={size} color={color}>
      <Path d="M2 6.75C3.6 9.3 6.15 10.75 9 10.75S14.4 9.3 16 6.75" />
      <Path d="M3.85 8.9 2.5 10.75" />
      <Path d="M7.2 10.55 6.75 13" />
      <Path d="M10.8 10.55 11.25 13" />
      <Path d="M14.15 8.9 15.5 10.75" />
    </StrokeIcon>
  );
}
