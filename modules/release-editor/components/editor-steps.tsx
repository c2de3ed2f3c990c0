/*
 * Draws the row of tabs that switches between the editor's three steps. It keeps no state: the
 * parent passes the current step and gets the pressed one through onChange.
 */
import { StyleSheet, View } from 'react-native';

import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { SegmentTab } from '@/shared/ui/segment-tab';

const STEPS = [
  { value: 'release', label: 'Релиз' },
  { value: 'tracks', label: 'Треки' },
  { value: 'review', label: 'Проверка' },
] as const;

/**
 * Derived from STEPS, so a step added there widens the type as well; this relies on the list being
 * `as const`.
 */
export type EditorStep = (typeof STEPS)[number]['value'];

type EditorStepsProps = {
  step: EditorStep;
  trackCount: number;
  onChange: (step: EditorStep) => void;
};

/**
 * Only the tracks tab carries a count; the others pass undefined.
 */
export function EditorSteps({ step, trackCount, onChange }: EditorStepsProps) {
  return (
    <View role="tablist" style={styles.row}>
      {STEPS.map(({ value, label }) => (
        <SegmentTab
          key={value}
          label={label}
          count={value === 'tracks' ? trackCount : undefined}
          isSelected={value === step}
          onPress={() => onChange(value)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACE.xs,
    paddingHorizontal: PAGE_GUTTER,
    paddingBottom: SPACE.md,
  },
});
