import type { TextProps, TextStyle } from 'react-native';

/** A browser shortens only a text that is cut, but it can cut a little beyond the edge. */
const ONE_LINE = {
  overflow: 'clip',
  overflowClipMargin: '4px',
  minWidth: 0,
} as unknown as TextStyle;
/** The line below the last one begins at the edge. */
const MORE_LINES = { overflowX: 'visible', overflowY: 'clip' } as TextStyle;

export const getInkOverflow = ({ numberOfLines = 0 }: TextProps): TextStyle | null => {
  if (numberOfLines === 1) return ONE_LINE;
  return numberOfLines > 1 ? MORE_LINES : null;
};
