import { TOUCH_TARGET } from '@/shared/theme/tokens';

/** How far beyond its edges a control drawn this wide or high takes touches, to be easy to hit. */
export const touchSlop = (size: number) => Math.max(0, (TOUCH_TARGET - size) / 2);

/** The same for a control that is wide enough and only too low. */
export const verticalTouchSlop = (height: number) => ({
  top: touchSlop(height),
  bottom: touchSlop(height),
});
