/*
 * Turns path strings drawn on a 24-unit grid into stroked icon components that take the same props
 * as the other icons. One factory closes over each path and returns a component, and the exported
 * icons are its results. The stroke is rescaled so that these icons match the weight of those on
 * the smaller grid.
 */
import Svg, { Path } from 'react-native-svg';

import { NUCLEO_STROKE_WIDTH, NUCLEO_VIEWBOX_SIZE } from '@/shared/ui/icons/icon-constants';
import type { IconProps, IconView } from '@/shared/ui/icons/icon-props';

/** The grid of the line-icon set. */
const GRID = 24;

/**
 * Call this at module level: each call makes a new component type, so calling it during a render
 * would make React remount the icon every time.
 */
const drawLines = (path: string): IconView =>
  function LineIcon({ size, color, strokeWidth = NUCLEO_STROKE_WIDTH }: IconProps) {
    // strokeWidth arrives in 18-unit grid terms and is converted here: 1.5 becomes 1.5 * 24 / 18 =
    // 2, so both sets show a 2-pixel line at size 24.
    return (
      <Svg
        width={size}
        height={size}
        viewBox={`0 0 ${GRID} ${GRID}`}
        fill="none"
        stroke={color}
        strokeWidth={(strokeWidth * GRID) / NUCLEO_VIEWBOX_SIZE}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        <Path d={path} />
      </Svg>
    );
  };

export const RadioLineIcon = drawLines(
  'M16.247 7.761a6 6 0 0 1 0 8.478M19.075 4.933a10 10 0 0 1 0 14.134M4.925 19.067a10 10 0 0 1 0-14.134M7.753 16.239a6 6 0 0 1 0-8.478M10 12a2 2 0 1 0 4 0a2 2 0 1 0 -4 0',
);
/**
 * Each full circle is two half arcs, since SVG drops an arc that ends where it starts.
 */
export const DiscLineIcon = drawLines(
  'M2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0M10 12a2 2 0 1 0 4 0a2 2 0 1 0 -4 0',
);
export const PlayCircleLineIcon = drawLines(
  'M9 9.003a1 1 0 0 1 1.517-.859l4.997 2.997a1 1 0 0 1 0 1.718l-4.997 2.997A1 1 0 0 1 9 14.996zM2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0',
);
export const TrendingUpLineIcon = drawLines(
  'M16 7h6v6M22 7l-8.5 8.5-5-5L2 17',
);
export const TargetLineIcon = drawLines(
  'M2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0M6 12a6 6 0 1 0 12 0a6 6 0 1 0 -12 0M10 12a2 2 0 1 0 4 0a2 2 0 1 0 -4 0',
);
export const CodeLineIcon = drawLines(
  'M16 18l6-6-6-6M8 6l-6 6 6 6',
);
export const StarLineIcon = drawLines(
  'M11.525 2.295a.53.53 0 0 1 .95 0l2.31 4.679a2.12 2.12 0 0 0 1.595 1.16l5.166.756a.53.53 0 0 1 .294.904l-3.736 3.638a2.12 2.12 0 0 0-.611 1.878l.882 5.14a.53.53 0 0 1-.771.56l-4.618-2.428a2.12 2.12 0 0 0-1.973 0L6.396 21.01a.53.53 0 0 1-.77-.56l.881-5.139a2.12 2.12 0 0 0-.611-1.879L2.16 9.795a.53.53 0 0 1 .294-.906l5.165-.755a2.12 2.12 0 0 0 1.597-1.16z',
);
export const FlameLineIcon = drawLines(
  'M12 3q1 4 4 6.5t3 5.5a1 1 0 0 1-14 0 5 5 0 0 1 1-3 1 1 0 0 0 5 0c0-2-1.5-3-1.5-5q0-2 2.5-4',
);
export const ZapLineIcon = drawLines(
  'M15.914 4a1.5 1.5 0 0 0-2.474-1.561l-9 9A1.5 1.5 0 0 0 5.5 14h4.002a.5.5 0 0 1 .471.666L8.086 20a1.5 1.5 0 0 0 2.475 1.56l9-9A1.5 1.5 0 0 0 18.5 10h-3.997a.5.5 0 0 1-.472-.667z',
);
export const RocketLineIcon = drawLines(
  'M12 15v5s3.03-.55 4-2c1.08-1.62 0-5 0-5M4.5 16.5c-1.5 1.26-2 5-2 5s3.74-.5 5-2c.71-.84.7-2.13-.09-2.91a2.18 2.18 0 0 0-2.91-.09M9 12a22 22 0 0 1 2-3.95A12.88 12.88 0 0 1 22 2c0 2.72-.78 7.5-6 11a22.4 22.4 0 0 1-4 2zM9 12H4s.55-3.03 2-4c1.62-1.08 5 .05 5 .05',
);
export const CoffeeLineIcon = drawLines(
  'M10 2v2M14 2v2M16 8a1 1 0 0 1 1 1v8a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4V9a1 1 0 0 1 1-1h14a4 4 0 1 1 0 8h-1M6 2v2',
);
export const GraduationCapLineIcon = drawLines(
  'M21.42 10.922a1 1 0 0 0-.019-1.838L12.83 5.18a2 2 0 0 0-1.66 0L2.6 9.08a1 1 0 0 0 0 1.832l8.57 3.908a2 2 0 0 0 1.66 0zM22 10v6M6 12.5V16a6 3 0 0 0 12 0v-3.5',
);
/**
 * The final 0.01-unit line is the question mark's dot, made visible by the round line caps.
 */
export const HelpCircleLineIcon = drawLines(
  'M2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0M9 9.5a3 2.5 0 0 1 6 0c0 2-2 2-3 3.5M12 17h.01',
);
