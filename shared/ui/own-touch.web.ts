import type { ViewProps, ViewStyle } from 'react-native';

/** A browser must know before a drag begins that it scrolls nothing. */
export const OWN_TOUCH = { touchAction: 'none' } as ViewStyle;

export const OWN_PRESS: ViewProps = { onClick: (event) => event.stopPropagation() };
