import type { ViewStyle } from 'react-native';

/** The style of a view that keeps its drags from the page around it. On the phone its touch handlers do that. */
export const OWN_TOUCH: ViewStyle | null = null;
