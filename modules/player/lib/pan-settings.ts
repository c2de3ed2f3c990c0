import { Easing } from 'react-native-reanimated';

/** How far a finger moves before a pan takes the touch, or leaves it when it moves the other way. */
export const PAN_SLOP = 12;

/** The way back of what was dragged and let go. */
export const SETTLE_TIMING = { duration: 220, easing: Easing.out(Easing.cubic) };
