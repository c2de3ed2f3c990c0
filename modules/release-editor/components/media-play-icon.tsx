/*
 * Draws a triangle pointing right, with rounded corners, as one closed path inside the shared
 * `StrokeIcon`, which gets the caller's props unchanged.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function MediaPlayIcon(props: IconProps) {
  return (
    <StrokeIcon {...props}>
      <Path d="M5.25 3.95 14.65 8.15A.95.95 0 0 1 14.65 9.85L5.25 14.05A1.06 1.06 0 0 1 3.75 13.1V4.9A1.06 1.06 0 0 1 5.25 3.95Z" />
    </StrokeIcon>
  );
}
