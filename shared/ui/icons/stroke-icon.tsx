import type { ReactNode } from 'react';
import Svg from 'react-native-svg';

import { NUCLEO_STROKE_WIDTH, NUCLEO_VIEWBOX } from '@/shared/ui/icons/icon-constants';
import type { IconProps } from '@/shared/ui/icons/icon-props';

type StrokeIconProps = {
  children: ReactNode;
} & IconProps

/** Line work on the 18-unit grid: its shapes are stroked unless they say otherwise. */
export function StrokeIcon({
  size,
  color,
  strokeWidth = NUCLEO_STROKE_WIDTH,
  children,
}: StrokeIconProps) {
  return (
    <Svg
      width={size}
      height={size}
      viewBox={NUCLEO_VIEWBOX}
      fill="none"
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {children}
    </Svg>
  );
}
