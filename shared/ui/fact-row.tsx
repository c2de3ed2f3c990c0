/*
 * Shows a label and its value in fixed text styles through `FactLine`, which lets a value with a
 * space in it wrap and otherwise lets the label give way.
 */
import { StyleSheet } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { FactLine } from '@/shared/ui/fact-line';

type FactRowProps = {
  label: string;
  value: string;
};

/** A short fact with its label. */
export function FactRow({ label, value }: FactRowProps) {
  // The spoken text joins both, as "label: value", since the line is one element to a screen
  // reader.
  return (
    <FactLine
      spokenText={`${label}: ${value}`}
      label={{ variant: 'callout', tone: 'tertiary', children: label }}
      value={{ variant: 'calloutStrong', children: value }}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: SPACE.xs },
});
