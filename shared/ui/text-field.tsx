/*
 * Draws a labelled one-line input in a `FieldFrame`, with an optional icon, a clear button, a
 * password toggle and an element beside the box. Text goes out through `onChangeText` after
 * `toOneLine`, and the owner passes it back as `value`. Two flags are kept here: the focus, which
 * colours the frame, icon and edge and feeds `useBlurWithKeyboard`, and whether a password is
 * shown. Other `TextInput` props pass through to the input.
 */
import { useId, useState, type ComponentProps, type ReactNode, type Ref } from 'react';
import { Pressable, StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { toOneLine } from '@/shared/lib/one-line';
import { useBlurWithKeyboard } from '@/shared/lib/use-blur-with-keyboard';
import { usePalette } from '@/shared/theme/appearance';
import { CONTROL_HEIGHT, LARGE_CONTROL_HEIGHT, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { TEXT_STYLE } from '@/shared/theme/typography';
import { FieldFrame, type FieldSize } from '@/shared/ui/field-frame';
import {
  FIELD_FOCUS_MS,
  FIELD_ICON_SIZE,
  FIELD_RADIUS,
  FieldEdge,
  getCaretColors,
  getFieldEdgeColor,
  LARGE_FIELD_INSET,
  LARGE_FIELD_RADIUS,
} from '@/shared/ui/field-style';
import { CloseIcon } from '@/shared/ui/icons/close-icon';
import { EyeClosedIcon } from '@/shared/ui/icons/eye-closed-icon';
import { EyeOpenIcon } from '@/shared/ui/icons/eye-open-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';

const TRAILING_FADE_MS = 150;

export type TextFieldProps = {
  label: string;
  /** The label is only spoken. */
  isLabelHidden?: boolean;
  size?: FieldSize;
  icon?: IconView;
  /**
   * Takes the hint's place for a screen reader and also colours the edge. An empty string counts
   * as no error.
   */
  error?: string;
  hint?: string;
  /**
   * Hides the text, adds the button that reveals it, and switches correction and capitals off
   * unless the caller sets those props.
   */
  isSecure?: boolean;
  isDisabled?: boolean;
  /** Stands beside the box. */
  trailing?: ReactNode;
  /** The button that shows while there is text; emptying the field is the owner's part. */
  clear?: { label: string; onPress: () => void };
  inputRef?: Ref<TextInputInstance>;
} & ComponentProps<typeof TextInput>;

/**
 * `inputProps` is spread after the password defaults but before the field's own props. A caller
 * can thus replace `autoCorrect` or `autoCapitalize`, while `editable`, `secureTextEntry` and
 * `style` are set by the field.
 */
export function TextField({
  label,
  isLabelHidden = false,
  size = 'regular',
  icon,
  error,
  hint,
  isSecure = false,
  isDisabled = false,
  trailing,
  clear,
  inputRef,
  onFocus,
  onBlur,
  onChangeText,
  value,
  maxLength,
  ...inputProps
}: TextFieldProps) {
  const palette = usePalette();
  // Ties the label in the frame to the input. With a hidden label the input drops this link and is
  // named by `aria-label` alone.
  const labelId = useId();
  const [isFocused, setIsFocused] = useState(false);
  // A password starts out hidden on each mount, and once revealed it stays so until the button is
  // pressed again.
  const [isRevealed, setIsRevealed] = useState(false);
  const isLarge = size === 'large';

  useBlurWithKeyboard(isFocused);

  // The limit handed to the input is at least as long as the present text. With a `maxLength` of 3
  // and a `value` of 8 units it is 8; cut the text to 5 and it is 5, so the text can get shorter
  // but not grow until it is below 3. A missing `maxLength` stays undefined. The clear button
  // depends on `value`, so a field used without one doesn't show it.
  return (
    <FieldFrame
      size={size}
      label={isLabelHidden ? undefined : label}
      labelId={labelId}
      isActive={isFocused}
      isDisabled={isDisabled}
      error={error}
      hint={hint}
    >
      <View style={styles.line}>
        <View
          style={[styles.box, isLarge && styles.largeBox, { backgroundColor: palette.fieldFill }]}
        >
          {icon ? <LeadingIcon icon={icon} isFocused={isFocused} /> : null}
          <TextInput
            // A keyboard corrects and learns a password that is shown, unless it is told not to.
            autoCorrect={isSecure ? false : undefined}
            autoCapitalize={isSecure ? 'none' : undefined}
            {...inputProps}
            value={value}
            // The phone would cut what is longer already, as a name from elsewhere.
            maxLength={maxLength && Math.max(maxLength, value?.length ?? 0)}
            ref={inputRef}
            aria-label={label}
            // Once there is a text, the phone tells it in place of the name.
            aria-labelledby={isLabelHidden ? undefined : labelId}
            accessibilityHint={error || hint}
            editable={!isDisabled}
            secureTextEntry={isSecure && !isRevealed}
            placeholderTextColor={palette.textPlaceholder}
            {...getCaretColors(palette)}
            onChangeText={(text) => onChangeText?.(toOneLine(text))}
            onFocus={(event) => {
              // The caller's handler is taken out of `inputProps` and called from here; otherwise
              // one of the two would replace the other and the flag could go stale.
              setIsFocused(true);
              onFocus?.(event);
            }}
            onBlur={(event) => {
              // Without this the icon and the edge would keep their focused colours after the
              // input is left.
              setIsFocused(false);
              onBlur?.(event);
            }}
            style={[
              TEXT_STYLE.field,
              styles.input,
              icon && styles.inputAfterIcon,
              isSecure && styles.secureInput,
              { color: palette.textPrimary },
            ]}
          />
          {clear && value ? (
            <InnerButton
              icon={CloseIcon}
              label={clear.label}
              isLarge={isLarge}
              isDisabled={isDisabled}
              onPress={clear.onPress}
            />
          ) : null}
          {isSecure ? (
            <InnerButton
              icon={isRevealed ? EyeOpenIcon : EyeClosedIcon}
              label={isRevealed ? 'Скрыть пароль' : 'Показать пароль'}
              isLarge={isLarge}
              isDisabled={isDisabled}
              onPress={() => setIsRevealed(!isRevealed)}
            />
          ) : null}
          <FieldEdge
            color={getFieldEdgeColor(palette, isFocused, Boolean(error))}
            isLarge={isLarge}
          />
        </View>
        {trailing ? (
          <Animated.View
            entering={FadeIn.duration(TRAILING_FADE_MS)}
            exiting={FadeOut.duration(TRAILING_FADE_MS)}
          >
            {trailing}
          </Animated.View>
        ) : null}
      </View>
    </FieldFrame>
  );
}

/** Turns to the accent colour by a second copy that fades in over the first. */
function LeadingIcon({ icon: Icon, isFocused }: { icon: IconView; isFocused: boolean }) {
  const palette = usePalette();
  // Both copies have the same size and inset, so they lie exactly over each other and only the
  // opacity of the upper one has to change.
  return (
    <View style={styles.icon}>
      <Icon size={FIELD_ICON_SIZE} color={palette.fieldIcon} />
      <Animated.View
        style={[
          styles.focusedIcon,
          {
            opacity: isFocused ? 1 : 0,
            transitionProperty: 'opacity',
            transitionDuration: FIELD_FOCUS_MS,
          },
        ]}
      >
        <Icon size={FIELD_ICON_SIZE} color={palette.accent} />
      </Animated.View>
    </View>
  );
}

type InnerButtonProps = {
  icon: IconView;
  label: string;
  /**
   * Chooses the corner radius alone; the width and the icon are the same in both sizes.
   */
  isLarge: boolean;
  isDisabled: boolean;
  onPress: () => void;
};

function InnerButton({ icon: Icon, label, isLarge, isDisabled, onPress }: InnerButtonProps) {
  const palette = usePalette();
  // The right corners repeat the radius of the box, so the fill of a pressed button at the end
  // doesn't stick out of its rounded edge.
  const radius = isLarge ? LARGE_FIELD_RADIUS : FIELD_RADIUS;
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={isDisabled}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.button,
        { borderTopRightRadius: radius, borderBottomRightRadius: radius },
        pressed && { backgroundColor: palette.neutralFill },
      ]}
    >
      <Icon size={FIELD_ICON_SIZE} strokeWidth={SMALL_ICON.strokeWidth} color={palette.fieldIcon} />
    </Pressable>
  );
}

/**
 * `largeBox` is listed after `box` and overrides its height and radius. The icon's column is the
 * inset plus the icon, so the glyph ends where the input begins, and `inputAfterIcon` then sets
 * the gap to the text. `minWidth: 0` lets the input shrink to leave room for the buttons.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  box: { flex: 1, flexDirection: 'row', minHeight: CONTROL_HEIGHT, borderRadius: FIELD_RADIUS },
  largeBox: { minHeight: LARGE_CONTROL_HEIGHT, borderRadius: LARGE_FIELD_RADIUS },
  icon: {
    justifyContent: 'center',
    width: LARGE_FIELD_INSET + FIELD_ICON_SIZE,
    paddingLeft: LARGE_FIELD_INSET,
    pointerEvents: 'none',
  },
  focusedIcon: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingLeft: LARGE_FIELD_INSET,
  },
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 0,
    paddingHorizontal: LARGE_FIELD_INSET,
    includeFontPadding: false,
  },
  inputAfterIcon: { paddingLeft: SPACE.md },
  secureInput: { fontVariant: ['no-contextual'] },
  // As wide as a regular field is high; both sizes have the same.
  button: { width: CONTROL_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
