/*
 * Draws a pressable box with a value or placeholder inside the shared field frame. The chosen
 * value and the open state belong to the owner; only press and focus are tracked here. Those three
 * signals merge into one active flag, which goes to the frame and also colours the icon and the
 * edge. Pressing merely calls the owner back, who then passes a new valueText.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { CONTROL_HEIGHT, LARGE_CONTROL_HEIGHT, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FieldFrame, type FieldSize } from '@/shared/ui/field-frame';
import {
  FIELD_ICON_SIZE,
  FIELD_RADIUS,
  FieldEdge,
  getFieldEdgeColor,
  LARGE_FIELD_INSET,
  LARGE_FIELD_RADIUS,
} from '@/shared/ui/field-style';
import { useFocusFlag } from '@/shared/ui/focus-ring';
import { ChevronDownIcon } from '@/shared/ui/icons/chevron-down-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';

type PickerFieldProps = {
  label: string;
  placeholder: string;
  /**
   * Only undefined counts as not chosen: an empty string is drawn as an empty value in the primary
   * colour, without the placeholder.
   */
  valueText?: string;
  leading?: ReactNode;
  /**
   * While it isn't empty, it takes the hint's place in what a screen reader adds to the label.
   */
  error?: string;
  isDisabled?: boolean;
  /** While the owner's chooser is open. */
  isActive?: boolean;
  onPress?: () => void;
  size?: FieldSize;
  /** This and what follows change the regular size only. */
  isLabelHidden?: boolean;
  hint?: string;
  icon?: IconView;
};

/** Looks like a text field and opens its owner's chooser. */
export function PickerField({
  label,
  placeholder,
  valueText,
  leading,
  error,
  isDisabled = false,
  isActive: isChoosing = false,
  onPress,
  size = 'regular',
  ...regular
}: PickerFieldProps) {
  const palette = usePalette();
  const [isPressed, setIsPressed] = useState(false);
  // The handlers are attached to the regular size only, so focus doesn't make a large field
  // active.
  const { isFocused, focusHandlers } = useFocusFlag();
  const isLarge = size === 'large';
  // For the large size the rest of the props is swapped for an empty object: the label is shown,
  // there is no hint, and the icon is the chevron even if another was passed. A hidden label is
  // still spoken, because the button's aria-label is built from label itself.
  const { isLabelHidden = false, hint, icon: Icon = ChevronDownIcon } = isLarge ? {} : regular;
  // Keeps the field lit after the finger lifts, as long as the owner reports its chooser open.
  const isActive = isChoosing || isPressed || isFocused;

  return (
    <FieldFrame
      size={size}
      label={isLabelHidden ? undefined : label}
      isActive={isActive}
      isDisabled={isDisabled}
      error={error}
      hint={hint}
    >
      <Pressable
        role="button"
        aria-label={`${label}: ${valueText ?? placeholder}`}
        accessibilityHint={error || hint}
        disabled={isDisabled}
        onPressIn={() => setIsPressed(true)}
        onPressOut={() => setIsPressed(false)}
        onPress={() => onPress?.()}
        {...(isLarge ? null : focusHandlers)}
        style={[styles.box, isLarge && styles.largeBox, { backgroundColor: palette.fieldFill }]}
      >
        {leading}
        <AppText
          variant="field"
          numberOfLines={1}
          style={[
            styles.value,
            { color: valueText === undefined ? palette.textPlaceholder : palette.textPrimary },
          ]}
        >
          {valueText ?? placeholder}
        </AppText>
        <Icon
          size={FIELD_ICON_SIZE}
          strokeWidth={SMALL_ICON.strokeWidth}
          color={isActive ? palette.accent : palette.fieldIcon}
        />
        <FieldEdge color={getFieldEdgeColor(palette, isActive, Boolean(error))} isLarge={isLarge} />
      </Pressable>
    </FieldFrame>
  );
}

/**
 * largeBox follows box in the style array and overrides just its height and radius.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: CONTROL_HEIGHT,
    paddingHorizontal: LARGE_FIELD_INSET,
    borderRadius: FIELD_RADIUS,
  },
  largeBox: { minHeight: LARGE_CONTROL_HEIGHT, borderRadius: LARGE_FIELD_RADIUS },
  value: { flex: 1 },
});
