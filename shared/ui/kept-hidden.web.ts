import type { ViewStyle } from 'react-native';

/** What can't be seen must not take the focus of the keyboard either. */
export const KEPT_HIDDEN = { pointerEvents: 'none', visibility: 'hidden' } as ViewStyle;
