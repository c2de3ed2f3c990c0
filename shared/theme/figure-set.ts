import type { TextStyle } from 'react-native';

/** Switches on stylistic set 20, which Inter's cuts keep for figures. */
export const FIGURE_SET: TextStyle = { fontVariant: ['stylistic-twenty'] };
