/*
 * Switches on stylistic set 20 through the CSS property for font features.
 */
import type { TextStyle } from 'react-native';

export const FIGURE_SET = { fontFeatureSettings: '"ss20"' } as TextStyle;
