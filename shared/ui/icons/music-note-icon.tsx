import { Circle, Path } from 'react-native-svg';

import type { IconProps } from './icon-props';
import { StrokeIcon } from './stroke-icon';

export function MusicNoteIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Circle cx={6} cy={13.25} r={2.5} />
      <Path d="M8.5 13.25V2.25C8.5 5 13.75 5.25 13.75 9.5" />
    </StrokeIcon>
  );
}
