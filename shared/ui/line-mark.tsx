import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

/** The line height of the texts that marks stand beside. */
const LINE_HEIGHT = 20;

/** Holds a small mark level with the first line of the text beside it, however large the system's texts are. */
export function LineMark({ children }: { children: ReactNode }) {
  const { fontScale } = useWindowDimensions();
  return <View style={[styles.line, { height: LINE_HEIGHT * fontScale }]}>{children}</View>;
}

const styles = StyleSheet.create({
  line: { justifyContent: 'center' },
});
