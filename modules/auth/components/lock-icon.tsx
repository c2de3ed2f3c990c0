/*
 * Draws a padlock in two tones on a shared body shape.
 */
import { Path, Rect } from 'react-native-svg';

import { NUCLEO_DUO_OPACITY } from '@/shared/ui/icons/icon-constants';
import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

/**
 * Used twice, for the fill and the outline, so they coincide. Its top edge, 8.25, is where the
 * shackle's ends land.
 */
const BODY = { x: 3.25, y: 8.25, width: 11.5, height: 8, rx: 2 };

export function LockIcon({ size, color }: IconProps) {
  return (
    <StrokeIcon size={size} color={color}>
      <Rect {...BODY} fill={color} fillOpacity={NUCLEO_DUO_OPACITY} stroke="none" />
      <Rect {...BODY} />
      <Path d="M5.75 8.25V5A3.25 3.25 0 0 1 12.25 5V8.25" />
      <Path d="M9 11.5V13" />
    </StrokeIcon>
  );
}
