/*
 * Renders a labelled row of equal tiles that behaves as a radio group. The field holds no choice
 * of its own: a press reports the option's value through onChange, and the tile is marked once the
 * parent passes that value back. An error colours the tile edges and adds a line below the row.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { FIELD_LABEL_GAP, LARGE_CONTROL_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { FONT_WEIGHT, interWeight } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';
import {
  FieldEdge,
  getFieldEdgeColor,
  LARGE_FIELD_RADIUS,
  LargeFieldLabel,
} from '@/shared/ui/field-style';

/**
 * Value is a string type, so an option's value can serve as its React key as well; values must
 * therefore be unique within options.
 */
type ChoiceFieldProps<Value extends string> = {
  label: string;
  options: readonly { value: Value; label: string }[];
  /**
   * When it is undefined or matches no option, no tile is marked as chosen.
   */
  value?: Value;
  /** Also called for the chosen option. */
  onChange: (value: Value) => void;
  /**
   * An empty string counts as no error, both for the edge colour and for the message.
   */
  error?: string;
  isDisabled?: boolean;
};

/** One of a few options, side by side. */
export function ChoiceField<Value extends string>({
  label,
  options,
  value,
  onChange,
  error,
  isDisabled = false,
}: ChoiceFieldProps<Value>) {
  const palette = usePalette();

  return (
    <View style={[styles.field, isDisabled && { opacity: palette.disabledOpacity }]}>
      <LargeFieldLabel isActive={false}>{label}</LargeFieldLabel>
      <View collapsable={false} role="radiogroup" aria-label={label} style={styles.row}>
        {options.map((option) => {
          // Drives the checked state, the text tone, the weight and the edge, so they agree within
          // a render.
          const isChosen = option.value === value;
          return (
            <Pressable
              key={option.value}
              role="radio"
              aria-label={option.label}
              aria-checked={isChosen}
              disabled={isDisabled}
              onPress={() => onChange(option.value)}
              style={[styles.tile, { backgroundColor: palette.fieldFill }]}
            >
              {({ pressed }) => (
                <>
                  <AppText
                    variant="field"
                    tone={isChosen || pressed ? 'primary' : 'secondary'}
                    numberOfLines={1}
                    adjustsFontSizeToFit
                    style={isChosen && interWeight(FONT_WEIGHT.medium)}
                  >
                    {option.label}
                  </AppText>
                  <FieldEdge isLarge color={getFieldEdgeColor(palette, isChosen, Boolean(error))} />
                </>
              )}
            </Pressable>
          );
        })}
      </View>
      {error ? (
        <AppText variant="footnote" tone="danger">
          {error}
        </AppText>
      ) : null}
    </View>
  );
}

/**
 * Tiles split the row evenly whatever their labels; a long label shrinks to stay on its single
 * line.
 */
const styles = StyleSheet.create({
  field: { gap: FIELD_LABEL_GAP },
  row: { flexDirection: 'row', gap: SPACE.sm },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: LARGE_CONTROL_HEIGHT,
    borderRadius: LARGE_FIELD_RADIUS,
  },
});
