import type { ViewStyle } from 'react-native';

/** The style of scrolled content in a card that is dragged down from the content's top. */
export const contentPan = (_isAtTop: boolean): ViewStyle | null => null;
