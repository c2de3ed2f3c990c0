/*
 * Draws a round speech bubble as one closed line, broken at the lower left by a tail pointing to
 * (2.6, 15.4).
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function CommentIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M9 2.25A6.75 6.75 0 1 1 5.9 15L2.6 15.4 3 12.1A6.75 6.75 0 0 1 9 2.25Z" />
    </StrokeIcon>
  );
}
