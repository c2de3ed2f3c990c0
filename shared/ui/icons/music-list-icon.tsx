/*
 * Draws three text lines that shorten downwards, 14, 6.75 and 4.75 units long, which leaves the
 * lower right free for the note.
 */
import { Circle, Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function MusicListIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M2 4.25H16M2 8.5H8.75M2 12.75H6.75" />
      <Circle cx={11.25} cy={13.75} r={1.75} />
      <Path d="M13 13.75V7.75L16 8.5" />
    </StrokeIcon>
  );
}
