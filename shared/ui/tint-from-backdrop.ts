import type { TextStyle } from 'react-native';

/** A text over a blurred cover keeps its own lightness and takes its tint from the cover. */
export const TINT_FROM_BACKDROP: TextStyle = { mixBlendMode: 'luminosity' };
