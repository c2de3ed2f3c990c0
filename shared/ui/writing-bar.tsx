/*
 * Draws a bar with a text field that its owner controls, and a send button beside it. Typed text
 * goes out through `onChangeText` and is shown once it comes back as `value`; a press on the
 * button only calls `onSend`. The one state kept here is whether the field has the focus, which
 * sets the colour of its edge and is passed on to the keyboard hook. What differs between the two
 * looks comes from one table.
 */
import { type ReactNode, type RefObject, useState } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  View,
  type ViewStyle,
} from 'react-native';

import { useBlurWithKeyboard } from '@/shared/lib/use-blur-with-keyboard';
import { usePalette } from '@/shared/theme/appearance';
import { LARGE_CONTROL_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { TEXT_STYLE } from '@/shared/theme/typography';
import { FieldEdge, getCaretColors } from '@/shared/ui/field-style';
import { PaperPlaneIcon } from '@/shared/ui/icons/paper-plane-icon';
import { KeyboardBar } from '@/shared/ui/keyboard-bar';

/**
 * Half the height of a one-line field, so its ends are half circles; a taller field keeps the same
 * corners.
 */
const FIELD_RADIUS = LARGE_CONTROL_HEIGHT / 2;

/**
 * `text` is a key of `TEXT_STYLE`, `color` and `fill` are keys of the palette. `as const` keeps
 * them as literal types, without which those lookups wouldn't type-check.
 */
const LOOKS = {
  message: {
    text: 'contentBody',
    color: 'contentText',
    fill: 'framedFill',
    maxHeight: 140,
    endInset: 0,
    sendWidth: LARGE_CONTROL_HEIGHT,
  },
  comment: {
    text: 'field',
    color: 'textPrimary',
    fill: 'neutralFill',
    // Five lines.
    maxHeight: 132,
    endInset: SPACE.sm,
    sendWidth: 48,
  },
} as const;

type WritingBarProps = {
  look: keyof typeof LOOKS;
  /** What is written here. */
  accessibilityLabel: string;
  /**
   * Nothing here empties the field after a send: the owner does it by passing an empty value.
   */
  value: string;
  placeholder: string;
  maxLength: number;
  /**
   * Alone decides whether a press sends. `isSending` keeps the button in its place and shows a
   * spinner, but doesn't disable it.
   */
  canSend: boolean;
  isSending: boolean;
  inputRef?: RefObject<TextInputInstance | null>;
  /** Stands over the field: whom the text answers, what goes with it. */
  banner?: ReactNode;
  /** Stands before the field. */
  leading?: ReactNode;
  /** Stands in the field, after the text. */
  attachButton?: ReactNode;
  onChangeText: (text: string) => void;
  onSend: () => void;
  style?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
};

/**
 * Where people write to each other, at the foot of a screen or sheet: a field that grows with its
 * text and a button that is there only while there is something to send.
 */
export function WritingBar({
  look,
  accessibilityLabel,
  value,
  placeholder,
  maxLength,
  canSend,
  isSending,
  inputRef,
  banner,
  leading,
  attachButton,
  onChangeText,
  onSend,
  style,
  rowStyle,
}: WritingBarProps) {
  const palette = usePalette();
  const [isFocused, setIsFocused] = useState(false);
  useBlurWithKeyboard(isFocused);
  const { text, color, fill, maxHeight, endInset, sendWidth } = LOOKS[look];
  const lineGap = (LARGE_CONTROL_HEIGHT - TEXT_STYLE[text].lineHeight) / 2;

  // The row is aligned to its bottom, so the button stays beside the last line while the field
  // grows. The length limit follows a value that is too long: with a limit of 1000 and a text of
  // 1200 it is 1200, so the text stays whole, can be shortened but not extended, and the limit
  // sinks with it back to 1000.
  return (
    <KeyboardBar style={[styles.bar, { borderTopColor: palette.contentSeparator }, style]}>
      {banner}
      <View style={[styles.row, rowStyle]}>
        {leading}
        <View style={[styles.field, { backgroundColor: palette[fill] }]}>
          <TextInput
            ref={inputRef}
            multiline
            aria-label={accessibilityLabel}
            value={value}
            placeholder={placeholder}
            placeholderTextColor={palette.composerFaint}
            {...getCaretColors(palette)}
            // A text that came back after a failure may be longer.
            maxLength={Math.max(maxLength, value.length)}
            onChangeText={onChangeText}
            onFocus={() => setIsFocused(true)}
            onBlur={() => setIsFocused(false)}
            style={[
              styles.input,
              TEXT_STYLE[text],
              {
                maxHeight,
                // A browser lets a long text scroll over the padding, up to the field's edge.
                borderTopWidth: lineGap,
                borderBottomWidth: lineGap,
                paddingRight: endInset,
                color: palette[color],
              },
            ]}
          />
          {attachButton}
          <FieldEdge
            color={isFocused ? palette.fieldFocusBorder : 'transparent'}
            radius={FIELD_RADIUS}
          />
        </View>
        {canSend || isSending ? (
          <Pressable
            role="button"
            aria-label="Отправить"
            aria-busy={isSending}
            disabled={!canSend}
            onPress={onSend}
            style={({ pressed }) => [styles.send, { width: sendWidth }, pressed && styles.pressed]}
          >
            {isSending ? (
              <ActivityIndicator size="small" color={palette.accentText} />
            ) : (
              <PaperPlaneIcon size={22} color={palette.accentText} />
            )}
          </Pressable>
        ) : null}
      </View>
    </KeyboardBar>
  );
}

/**
 * The input's border is transparent because it serves as the gap above and below the text.
 * `includeFontPadding` is off since Android's extra font padding would upset the height that the
 * gaps are worked out for.
 */
const styles = StyleSheet.create({
  bar: { gap: SPACE.sm, paddingTop: SPACE.sm, borderTopWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.xs },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: LARGE_CONTROL_HEIGHT,
    borderRadius: FIELD_RADIUS,
  },
  input: {
    flex: 1,
    paddingLeft: SPACE.lg + SPACE.xs,
    borderColor: 'transparent',
    textAlignVertical: 'top',
    includeFontPadding: false,
  },
  send: { height: LARGE_CONTROL_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
