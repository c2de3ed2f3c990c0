/*
 * Draws one pressable line: optional leading content, a label and, for a choice, a radio mark at
 * the end. It keeps no state of its own; the list tells it what is selected, and a press only
 * calls back, so the mark moves when the owner passes a new value.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE, TOUCH_TARGET } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { RadioMark } from '@/shared/ui/radio-mark';

type OptionRowProps = {
  label: string;
  /** One of several to choose from, not an action. */
  isChoice: boolean;
  /**
   * Brightens the label too, whatever `isChoice` says. `OptionList` without a selected value
   * passes false for each row, so a menu of actions stays even.
   */
  isSelected: boolean;
  /**
   * Lies inside the pressable, but the row is named by `label` alone.
   */
  leading?: ReactNode;
  onPress: () => void;
};

/** A row of an `OptionList`. */
export function OptionRow({ label, isChoice, isSelected, leading, onPress }: OptionRowProps) {
  const palette = usePalette();

  // `aria-checked` is left undefined for an action, since a button has no checked state to tell.
  return (
    <Pressable
      role={isChoice ? 'radio' : 'button'}
      aria-checked={isChoice ? isSelected : undefined}
      aria-label={label}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.row,
        pressed && { backgroundColor: palette.neutralFillPressed },
      ]}
    >
      <View style={styles.option}>
        {leading}
        <AppText
          variant="contentName"
          style={[styles.label, { color: isSelected ? palette.contentText : palette.contentBody }]}
        >
          {label}
        </AppText>
      </View>
      {isChoice ? <RadioMark isSelected={isSelected} /> : null}
    </Pressable>
  );
}

/**
 * The height is a minimum, so a label that wraps makes the row taller instead of being cut.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: TOUCH_TARGET,
    paddingVertical: SPACE.xs,
    paddingHorizontal: SHEET_CONTENT_INSET,
    borderRadius: RADIUS.md,
  },
  option: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  // A name may be one long word.
  label: { flexShrink: 1, minWidth: 0 },
});
