/*
 * Draws three stacked dots in its own Svg, which sets a fill instead of a stroke. The y values
 * double as unique keys.
 */
import Svg, { Circle } from 'react-native-svg';

import { NUCLEO_VIEWBOX } from '@/shared/ui/icons/icon-constants';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function DotsVerticalIcon({ size, color }: IconProps) {
  return (
    <Svg width={size} height={size} viewBox={NUCLEO_VIEWBOX} fill={color}>
      {[3.25, 9, 14.75].map((y) => (
        <Circle key={y} cx={9} cy={y} r={1.25} />
      ))}
    </Svg>
  );
}
