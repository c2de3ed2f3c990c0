/*
 * Draws a megaphone from filled shapes in its own Svg, as its line thickness is part of the
 * outlines. In the first path the evenodd rule makes the inner oval a hole whichever way it is
 * wound; the dot and the handle are separate paths.
 */
import Svg, { Path } from 'react-native-svg';

import { NUCLEO_VIEWBOX } from '@/shared/ui/icons/icon-constants';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function MegaphoneIcon({ size, color }: IconProps) {
  return (
    <Svg width={size} height={size} viewBox={NUCLEO_VIEWBOX} fill={color}>
      <Path
        fillRule="evenodd"
        d="M13.25 1.75C14.9 1.75 16.25 4.43 16.25 7.75S14.9 13.75 13.25 13.75C12.6 13.75 12 13.33 11.5 12.62L4.2 10.9C2.75 10.55 1.75 9.27 1.75 7.75S2.75 4.95 4.2 4.6L11.5 2.88C12 2.17 12.6 1.75 13.25 1.75ZM13.25 3.25C12.55 3.25 11.75 5.1 11.75 7.75S12.55 12.25 13.25 12.25 14.75 10.4 14.75 7.75 13.95 3.25 13.25 3.25Z"
      />
      <Path d="M13 6.5a1.25 1.25 0 1 1 0 2.5a1.25 1.25 0 0 1 0-2.5Z" />
      <Path d="M4.6 11.9 8.9 12.9 8.1 15.2C7.8 16.05 6.9 16.5 6.05 16.2L5.35 15.97C4.55 15.7 4.1 14.85 4.3 14.03Z" />
    </Svg>
  );
}
