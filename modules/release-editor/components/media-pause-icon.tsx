/*
 * Draws two equal upright bars inside the shared `StrokeIcon`, which gets the caller's props
 * unchanged.
 */
import { Rect } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

/**
 * The bars start at x 2.75 and 11.75, so they end at 6.25 and 15.25, mirrored about 9.
 */
const BAR = { y: 2.75, width: 3.5, height: 12.5, rx: 1 };

export function MediaPauseIcon(props: IconProps) {
  return (
    <StrokeIcon {...props}>
      <Rect {...BAR} x={2.75} />
      <Rect {...BAR} x={11.75} />
    </StrokeIcon>
  );
}
