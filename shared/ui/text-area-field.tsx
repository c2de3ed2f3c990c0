import { useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { TEXT_STYLE } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';
import { getCaretColors } from '@/shared/ui/field-style';
import { TextFrame } from '@/shared/ui/text-frame';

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
  const count = `${value.length} из ${maxLength}`;

  return (
    <View style={isDisabled && { opacity: palette.disabledOpacity }}>
      <TextFrame input={input} isFocused={isFocused} isDisabled={isDisabled}>
        <TextInput
          ref={input}
          multiline
          aria-label={placeholder}
          value={value}
          placeholder={placeholder}
          placeholderTextColor={palette.composerFaint}
          {...getCaretColors(palette)}
          // The phone would cut what is longer already.
          maxLength={Math.max(maxLength, value.length)}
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
      </TextFrame>
    </View>
  );
}

const styles = StyleSheet.create({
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
