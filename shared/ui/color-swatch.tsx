import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { getMarkColor, isLightIconColor } from '@/shared/theme/icon-colors';
import { SPACE } from '@/shared/theme/tokens';
import { CheckIcon } from '@/shared/ui/icons/check-icon';

const SWATCH_SIZE = 28;

type ColorSwatchProps = {
  /** "#" with six hexadecimal digits. */
  color: string;
  isSelected: boolean;
  /** One of a "radiogroup", else a button that stays pressed. */
  isRadio?: boolean;
  onPress: () => void;
};

/** One colour to choose. */
export function ColorSwatch({ color, isSelected, isRadio = false, onPress }: ColorSwatchProps) {
  const { contentText, composerFaint } = usePalette();
  const edge = isSelected ? contentText : isLightIconColor(color) ? composerFaint : color;
  return (
    <Pressable
      {...(isRadio
        ? { role: 'radio', 'aria-checked': isSelected }
        : // The phone's word for it; a browser ignores it.
          {
            role: 'button',
            'aria-pressed': isSelected,
            accessibilityState: { selected: isSelected },
          })}
      aria-label={`Цвет ${color}`}
      hitSlop={{ top: 10, bottom: 10, left: 6, right: 6 }}
      onPress={onPress}
      style={[styles.swatch, { backgroundColor: color, borderColor: edge }]}
    >
      {isSelected ? <CheckIcon size={14} color={getMarkColor(color)} /> : null}
    </Pressable>
  );
}

/** Holds them apart by as much as their touch areas need. */
export const SwatchRow = (props: Omit<ViewProps, 'style'>) => (
  <View collapsable={false} {...props} style={styles.row} />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.md, rowGap: 20 },
  swatch: {
    width: SWATCH_SIZE,
    height: SWATCH_SIZE,
    borderRadius: SWATCH_SIZE / 2,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
