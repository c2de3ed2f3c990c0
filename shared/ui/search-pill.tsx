/*
 * Draws a controlled search input in a pill, with an icon before it and a clear button while there
 * is text. The text belongs to the owner: typing and clearing both go out through `onChangeText`,
 * and the pill shows the change once `value` comes back. Only the focus flag is kept here; it
 * recolours the icon and the edge and is handed to `useBlurWithKeyboard`.
 */
import { useRef, useState } from 'react';
import {
  Pressable,
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputInstance,
  type ViewStyle,
} from 'react-native';

import { toOneLine } from '@/shared/lib/one-line';
import { useBlurWithKeyboard } from '@/shared/lib/use-blur-with-keyboard';
import { usePalette } from '@/shared/theme/appearance';
import { PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { TEXT_STYLE } from '@/shared/theme/typography';
import { getCaretColors } from '@/shared/ui/field-style';
import { SearchSolidIcon } from '@/shared/ui/icons/search-solid-icon';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { INNER_STROKE_WIDTH, InnerStroke } from '@/shared/ui/inner-stroke';
import { touchSlop } from '@/shared/ui/touch-slop';
import { useLateFocus } from '@/shared/ui/use-late-focus';

export const SEARCH_PILL_HEIGHT = 48;

/**
 * Sets the drawn circle and is also what `touchSlop` gets, so the touch area follows a change of
 * size.
 */
const CLEAR_BUTTON_SIZE = 22;

type SearchPillProps = {
  value: string;
  placeholder?: string;
  accessibilityLabel?: string;
  /**
   * The name of the clear button for a screen reader, as the button holds nothing but an icon.
   */
  clearLabel: string;
  isAutoFocused?: boolean;
  /**
   * Gets typed or pasted text after `toOneLine`, and an empty string from the clear button.
   */
  onChangeText: (text: string) => void;
  /**
   * Comes last in the style list, so it can override the pill's own fill and layout.
   */
  style?: StyleProp<ViewStyle>;
};

export function SearchPill({
  value,
  placeholder,
  accessibilityLabel,
  clearLabel,
  isAutoFocused = false,
  onChangeText,
  style,
}: SearchPillProps) {
  const palette = usePalette();
  // Follows the input's own focus and blur events, so it holds however the focus was gained or
  // lost.
  const [isFocused, setIsFocused] = useState(false);
  const input = useRef<TextInputInstance>(null);
  useBlurWithKeyboard(isFocused);
  useLateFocus(input, { isWanted: isAutoFocused });

  // An empty `value` takes the clear button out of the row, and the input, having `flex: 1`, fills
  // the room. The stroke comes last among the children so that it is painted over the fill.
  return (
    <View style={[styles.pill, { backgroundColor: palette.framedFill }, style]}>
      <SearchSolidIcon size={16} color={isFocused ? palette.handwriting : palette.composerQuiet} />
      <TextInput
        ref={input}
        role="searchbox"
        aria-label={accessibilityLabel}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={palette.composerFaint}
        {...getCaretColors(palette)}
        autoCorrect={false}
        returnKeyType="search"
        onChangeText={(text) => onChangeText(toOneLine(text))}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.input, TEXT_STYLE.dialogQuietAction, { color: palette.contentText }]}
      />
      {value ? (
        <Pressable
          role="button"
          aria-label={clearLabel}
          hitSlop={touchSlop(CLEAR_BUTTON_SIZE)}
          onPress={() => onChangeText('')}
          style={({ pressed }) => [
            styles.clear,
            { backgroundColor: pressed ? palette.neutralFillPressed : palette.neutralFill },
          ]}
        >
          <XmarkSolidIcon size={10} color={palette.composerQuiet} />
        </Pressable>
      ) : null}
      <InnerStroke
        color={isFocused ? palette.fieldFocusBorder : palette.framedEdge}
        width={isFocused ? 1.5 : INNER_STROKE_WIDTH}
        radius={PILL_RADIUS}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    height: SEARCH_PILL_HEIGHT,
    paddingLeft: SPACE.lg,
    paddingRight: SPACE.md,
    borderRadius: PILL_RADIUS,
  },
  input: {
    flex: 1,
    // Browsers would keep it wider than a small phone's pill.
    minWidth: 0,
    height: '100%',
    padding: 0,
    // An odd line in an even pill would stand a little low beside the icon.
    paddingBottom: 1,
    includeFontPadding: false,
  },
  clear: {
    width: CLEAR_BUTTON_SIZE,
    height: CLEAR_BUTTON_SIZE,
    borderRadius: CLEAR_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
