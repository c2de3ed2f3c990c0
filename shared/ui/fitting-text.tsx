import { StyleSheet, Text, type TextProps } from 'react-native';

/** The height of a line that holds the marks over capitals, as a share of their size. */
const WHOLE_LINE = 1.2;

/**
 * The phone cuts what it shrinks at its padding: at the top where lines are tight, and at the end
 * where letters are.
 */
export function FittingText({ style, ...props }: TextProps) {
  const {
    fontSize = 0,
    lineHeight = Infinity,
    letterSpacing = 0,
  } = StyleSheet.flatten(style) ?? {};
  const above = Math.max(0, fontSize * WHOLE_LINE - lineHeight) / 2;
  const room = {
    marginTop: -above,
    paddingTop: above,
    paddingRight: Math.max(0, -letterSpacing),
  };
  return <Text {...props} style={[room, style]} />;
}
