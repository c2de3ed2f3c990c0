/*
 * Draws two half links and the bar between them at the caller's `strokeWidth`.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

/**
 * Open lines, so they have to be stroked: a fill would close each half link.
 */
export const CHAIN =
  'M5.46 7.94 3.7 9.71A3.25 3.25 0 0 0 8.29 14.3L10.06 12.54M7.94 5.46 9.71 3.7A3.25 3.25 0 0 1 14.3 8.29L12.54 10.06M7.23 10.77 10.77 7.23';

export function ChainLinkIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d={CHAIN} />
    </StrokeIcon>
  );
}
