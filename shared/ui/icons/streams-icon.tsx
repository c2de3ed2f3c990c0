/*
 * Draws headphones. The band's ends run down to y=12.25 along the outer edges of the ear pads,
 * which start at y=10, so the parts join.
 */
import { Path, Rect } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function StreamsIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Path d="M2.25 12.25V9A6.75 6.75 0 0 1 15.75 9V12.25" />
      <Rect x={2.25} y={10} width={3} height={5.5} rx={1.5} fill={color} />
      <Rect x={12.75} y={10} width={3} height={5.5} rx={1.5} fill={color} />
    </StrokeIcon>
  );
}
