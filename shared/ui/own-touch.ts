import type { Role, ViewProps, ViewStyle } from 'react-native';

/** The style of a view that keeps its drags from the page around it. On the phone its touch handlers do that. */
export const OWN_TOUCH: ViewStyle | null = null;

/** For a view with controls of the system's own inside something that can be pressed: it keeps their presses. */
export const OWN_PRESS: ViewProps = { onStartShouldSetResponder: () => true };

/** The role of something that can be pressed as a whole and has controls of its own inside. */
export const OUTER_PRESS_ROLE: Role = 'button';
