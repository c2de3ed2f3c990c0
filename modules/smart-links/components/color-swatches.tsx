import { Pressable, StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { getMarkColor, ICON_COLOR_PRESETS, isLightIconColor } from '@/shared/theme/icon-colors';
import { SPACE } from '@/shared/theme/tokens';
import { ChoiceChip } from '@/shared/ui/choice-chip';
import { CheckIcon } from '@/shared/ui/icons/check-icon';

const SWATCH_SIZE = 28;

type ColorSwatchesProps = {
  label: string;
  /** Null: the colour of the button's text. */
  color: string | null;
  onChange: (color: string | null) => void;
};

export function ColorSwatches({ label, color, onChange }: ColorSwatchesProps) {
  return (
    <View role="group" aria-label={label} style={styles.group}>
      <ChoiceChip
        label="Как текст кнопки"
        isSelected={color === null}
        onPress={() => onChange(null)}
        style={styles.chip}
      />
      <View style={styles.swatches}>
        {ICON_COLOR_PRESETS.map((preset) => (
          <Swatch
            key={preset}
            color={preset}
            isSelected={preset === color}
            onPress={() => onChange(preset)}
          />
        ))}
      </View>
    </View>
  );
}

type SwatchProps = { color: string; isSelected: boolean; onPress: () => void };

function Swatch({ color, isSelected, onPress }: SwatchProps) {
  const { contentText, composerFaint } = usePalette();
  const edge = isSelected ? contentText : isLightIconColor(color) ? composerFaint : color;
  return (
    <Pressable
      role="button"
      aria-label={`Цвет ${color}`}
      aria-pressed={isSelected}
      // The phone's word for it; a browser ignores it.
      accessibilityState={{ selected: isSelected }}
      hitSlop={{ top: 10, bottom: 10, left: 6, right: 6 }}
      onPress={onPress}
      style={[styles.swatch, { backgroundColor: color, borderColor: edge }]}
    >
      {isSelected ? <CheckIcon size={14} color={getMarkColor(color)} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  group: { gap: SPACE.md },
  chip: { alignSelf: 'flex-start' },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.md, rowGap: 20 },
  swatch: {
    width: SWATCH_SIZE,
    height: SWATCH_SIZE,
    borderRadius: SWATCH_SIZE / 2,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
