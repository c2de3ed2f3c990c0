/*
 * Offers a choice between the button text's colour, reported as null, and a row of preset colours.
 * The selection is wholly the parent's: presses only call `onChange`.
 */
import { StyleSheet, View } from 'react-native';

import { ICON_COLOR_PRESETS } from '@/shared/theme/icon-colors';
import { SPACE } from '@/shared/theme/tokens';
import { ChoiceChip } from '@/shared/ui/choice-chip';
import { ColorSwatch, SwatchRow } from '@/shared/ui/color-swatch';

/**
 * A string that equals none of the presets leaves both the chip and the swatches unselected, since
 * they are compared exactly.
 */
type ColorSwatchesProps = {
  label: string;
  /** Null: the colour of the button's text. */
  color: string | null;
  onChange: (color: string | null) => void;
};

/**
 * `label` is not drawn; it names the group for screen readers.
 */
export function ColorSwatches({ label, color, onChange }: ColorSwatchesProps) {
  return (
    <View collapsable={false} role="group" aria-label={label} style={styles.group}>
      <ChoiceChip
        label="Как текст кнопки"
        isSelected={color === null}
        onPress={() => onChange(null)}
        style={styles.chip}
      />
      <SwatchRow>
        {ICON_COLOR_PRESETS.map((preset) => (
          <ColorSwatch
            key={preset}
            color={preset}
            isSelected={preset === color}
            onPress={() => onChange(preset)}
          />
        ))}
      </SwatchRow>
    </View>
  );
}

/**
 * `flex-start` keeps the chip at the width of its text instead of stretching it across the column.
 */
const styles = StyleSheet.create({
  group: { gap: SPACE.md },
  chip: { alignSelf: 'flex-start' },
});
