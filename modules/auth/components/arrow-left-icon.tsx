/*
 * Draws a left arrow from two strokes, a shaft and a head, leaving size and colour to
 * `StrokeIcon`'s props.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function ArrowLeftIcon(props: IconProps) {
  return (
    <StrokeIcon {...props}>
      <Path d="M16.25 9H2" />
      <Path d="M6.75 4.25 2 9l4.75 4.75" />
    </StrokeIcon>
  );
}
