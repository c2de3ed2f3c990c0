import Svg, { Path } from 'react-native-svg';

import { NUCLEO_VIEWBOX } from './icon-constants';
import type { IconProps } from './icon-props';

export function PaperPlaneIcon({ size, color }: IconProps) {
  return (
    <Svg width={size} height={size} viewBox={NUCLEO_VIEWBOX}>
      <Path
        d="M5.23 5.91A1.3 1.3 0 0 1 6.76 3.88L15.31 7.92A1.2 1.2 0 0 1 15.31 10.08L3.88 15.49A1.3 1.3 0 0 1 2.09 13.89L3.36 10.16A0.6 0.6 0 0 1 3.93 9.75L8.6 9.75A.75 .75 0 0 0 8.6 8.25L3.93 8.25A.6 .6 0 0 1 3.36 7.84Z"
        fill={color}
      />
    </Svg>
  );
}
