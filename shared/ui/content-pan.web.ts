import type { ViewStyle } from 'react-native';

/** A browser must know before a drag begins whether it scrolls: down from the top it doesn't. */
export const contentPan = (isAtTop: boolean) =>
  ({ touchAction: isAtTop ? 'pan-down' : 'pan-y' }) as ViewStyle;
