import type { Role, ViewStyle } from 'react-native';

/** The style of a view that keeps its drags from the page around it. On the phone its touch handlers do that. */
export const OWN_TOUCH: ViewStyle | null = null;

/** The role of something that can be pressed as a whole and has controls of its own inside. */
export const OUTER_PRESS_ROLE: Role = 'button';
