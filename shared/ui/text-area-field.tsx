import { useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, type TextInputInstance } from 'react-native';

import { useBlurWithKeyboard } from '@/shared/lib/use-blur-with-keyboard';
import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { TEXT_STYLE } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';
import { FIELD_BORDER_WIDTH, getCaretColors, getFieldEdgeColor } from '@/shared/ui/field-style';
import { INNER_STROKE_WIDTH, InnerStroke } from '@/shared/ui/inner-stroke';

type TextAreaFieldProps = {
  value: string;
  /** Also names the field to a screen reader. */
  placeholder: string;
  /** In UTF-16 units, as the counter counts. */
  maxLength: number;
  isDisabled?: boolean;
  onChangeText: (text: string) => void;
};

/** A longer text with a length limit. It grows with the text, then scrolls. */
export function TextAreaField({
  value,
  placeholder,
  maxLength,
  isDisabled = false,
  onChangeText,
}: TextAreaFieldProps) {
  const palette = usePalette();
  const input = useRef<TextInputInstance>(null);
  const [isFocused, setIsFocused] = useState(false);
  useBlurWithKeyboard(isFocused);
  const count = `${value.length} из ${maxLength}`;

  return (
    <Pressable
      // Only the text itself is read out and reached by the keyboard.
      accessible={false}
      tabIndex={-1}
      disabled={isDisabled}
      onPress={() => input.current?.focus()}
      style={[
        styles.frame,
        { backgroundColor: palette.framedFill },
        isDisabled && { opacity: palette.disabledOpacity },
      ]}
    >
      <TextInput
        ref={input}
        multiline
        aria-label={placeholder}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={palette.composerFaint}
        {...getCaretColors(palette)}
        maxLength={maxLength}
        editable={!isDisabled}
        onChangeText={onChangeText}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[TEXT_STYLE.composerText, styles.text, { color: palette.contentBody }]}
      />
      <AppText
        variant="composerCounter"
        aria-label={`Символов: ${count}`}
        style={[styles.counter, { color: palette.composerCounter }]}
      >
        {count}
      </AppText>
      <InnerStroke
        color={isFocused ? getFieldEdgeColor(palette, true, false) : palette.composerEdge}
        width={isFocused ? FIELD_BORDER_WIDTH : INNER_STROKE_WIDTH}
        radius={RADIUS.md}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: {
    gap: SPACE.md,
    padding: SPACE.lg + INNER_STROKE_WIDTH,
    borderRadius: RADIUS.md,
  },
  text: {
    minHeight: 88,
    maxHeight: 220,
    // The text stands 2 lower without making the frame taller.
    paddingTop: 2,
    marginBottom: -2,
    paddingBottom: 0,
    paddingHorizontal: 0,
    textAlignVertical: 'top',
    includeFontPadding: false,
  },
  counter: { textAlign: 'right' },
});
