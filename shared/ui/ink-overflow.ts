import type { TextStyle } from 'react-native';

/** Lets letters reach beyond their text. The phone would cut them at its padding, not at its edge. */
export const INK_OVERFLOW: TextStyle = { overflow: 'visible' };
