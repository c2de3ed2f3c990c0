import type { Role, ViewStyle } from 'react-native';

/** A browser must know before a drag begins that it scrolls nothing. */
export const OWN_TOUCH = { touchAction: 'none' } as ViewStyle;

/** Nothing inside a browser's button is a control of its own, to screen readers and in Firefox to anybody. */
export const OUTER_PRESS_ROLE: Role = 'article';
