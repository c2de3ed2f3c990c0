import type { TextStyle } from 'react-native';

/** A browser cuts a text of one line at its edge, and has to: it shortens none that overflows. */
export const INK_OVERFLOW: TextStyle | null = null;
