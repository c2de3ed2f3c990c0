import type { ViewStyle } from 'react-native';

/** A view that waits behind another one as it was left. Beside it goes `aria-hidden`. */
export const KEPT_HIDDEN: ViewStyle = { opacity: 0, pointerEvents: 'none' };
