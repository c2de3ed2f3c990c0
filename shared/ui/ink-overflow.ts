import type { TextProps, TextStyle } from 'react-native';

const OVERFLOW: TextStyle = { overflow: 'visible' };

/**
 * Lets letters reach beyond their text, as high capitals and the last one of a tight word do: the
 * phone cuts them at the padding. What isn't shortened with an ellipsis would go on below its lines.
 */
export const getInkOverflow = ({
  adjustsFontSizeToFit,
  ellipsizeMode,
}: TextProps): TextStyle | null =>
  adjustsFontSizeToFit || ellipsizeMode === 'clip' ? null : OVERFLOW;
