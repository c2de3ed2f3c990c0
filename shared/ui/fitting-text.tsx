import { StyleSheet, Text, type TextProps } from 'react-native';

/** The height of a line that holds the marks over capitals, as a share of their size. */
const WHOLE_LINE = 1.2;

/**
 * The phone cuts what it shrinks at its edge: where lines are tight, at the top of its capitals. Room at
 * the sides would cost the last word: it shrinks the text to the width with that room, and draws it
 * without.
 */
export function FittingText({ style, ...props }: TextProps) {
  const { fontSize = 0, lineHeight = Infinity } = StyleSheet.flatten(style) ?? {};
  const above = Math.max(0, fontSize * WHOLE_LINE - lineHeight) / 2;
  return <Text {...props} style={[{ marginTop: -above, paddingTop: above }, style]} />;
}
