/*
 * Draws a slanted capital I, each horizontal bar centred on its end of the stem, at x 10.5 and
 * 7.5.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function ItalicIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M7.5 3H13.5M4.5 15H10.5M10.5 3 7.5 15" />
    </StrokeIcon>
  );
}
