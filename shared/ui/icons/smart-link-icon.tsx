/*
 * Draws the shared CHAIN outline with a small star at the upper left, so editing CHAIN changes
 * this icon too. Without a stroke, the star ignores strokeWidth.
 */
import { Path } from 'react-native-svg';

import { CHAIN } from '@/shared/ui/icons/chain-link-icon';
import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function SmartLinkIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d={CHAIN} />
      <Path d="M4.25 1C4.55 3.1 5.4 3.95 7.5 4.25 5.4 4.55 4.55 5.4 4.25 7.5 3.95 5.4 3.1 4.55 1 4.25 3.1 3.95 3.95 3.1 4.25 1Z" fill={color} stroke="none" />
    </StrokeIcon>
  );
}
