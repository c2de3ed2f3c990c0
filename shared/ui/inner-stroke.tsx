import { StyleSheet, View } from 'react-native';

export const INNER_STROKE_WIDTH = 1;

type InnerStrokeProps = {
  color: string;
  radius: number;
  width?: number;
};

/** The last child of a rounded container: a thin line inside its edge, over its content. */
export function InnerStroke({ color, radius, width = INNER_STROKE_WIDTH }: InnerStrokeProps) {
  return (
    <View
      style={[styles.stroke, { borderColor: color, borderRadius: radius, borderWidth: width }]}
    />
  );
}

const styles = StyleSheet.create({
  stroke: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
