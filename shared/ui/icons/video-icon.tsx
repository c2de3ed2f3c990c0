/*
 * Draws a camera body and its lens. The lens is left open at x=11.5, where the body's right edge
 * (1.5 + 10) closes it.
 */
import { Path, Rect } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function VideoIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Rect x={1.5} y={4.25} width={10} height={9.5} rx={2} />
      <Path d="M11.5 8 16.5 5.25V12.75L11.5 10" />
    </StrokeIcon>
  );
}
