import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function MusicNoteIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      {/* One path: where two meet, a translucent colour would be drawn twice. */}
      <Path d="M8.5 13.25A2.5 2.5 0 1 1 3.5 13.25A2.5 2.5 0 1 1 8.5 13.25V2.25C8.5 5 13.75 5.25 13.75 9.5" />
    </StrokeIcon>
  );
}
