import { StyleSheet, Text, type TextProps } from 'react-native';

/** The phone cuts what it shrinks at its padding: there tight letters leave no room for the last one. */
export function FittingText({ style, ...props }: TextProps) {
  const { letterSpacing = 0 } = StyleSheet.flatten(style) ?? {};
  return <Text {...props} style={[{ paddingRight: Math.max(0, -letterSpacing) }, style]} />;
}
