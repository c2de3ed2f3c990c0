/*
 * Draws a box with two shorter lines stacked above it. The dot has no stroke, so its radius stays
 * 1.5 whatever strokeWidth is passed.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function ReleaseStackIcon({ size, color, strokeWidth }: IconProps) {
  return (
    <StrokeIcon size={size} color={color} strokeWidth={strokeWidth}>
      <Rect x={2.25} y={6.75} width={13.5} height={9.25} rx={2} />
      <Path d="M4.25 4.25H13.75M6.25 1.75H11.75" />
      <Circle cx={9} cy={11.4} r={1.5} fill={color} stroke="none" />
    </StrokeIcon>
  );
}
