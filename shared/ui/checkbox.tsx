/*
 * Draws a checkbox row whose state lives with its owner: a press only reports the opposite of
 * `isChecked`, and the box changes once the new prop comes back. `Checkbox` handles press, focus
 * and the disabled state, and picks one of two boxes by `tone`. The solid box swaps its colours
 * and tick at once; the quiet one also takes the pressed state and lets Reanimated carry its
 * colours and tick from one state to the other.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { usePalette } from '@/shared/theme/appearance';
import { CONTROL_HEIGHT, RADIUS, SPACE } from '@/shared/theme/tokens';
import { FIELD_BORDER_WIDTH } from '@/shared/ui/field-style';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';
import { CheckIcon } from '@/shared/ui/icons/check-icon';
import { LineMark } from '@/shared/ui/line-mark';

/**
 * The box, the drawing of its tick and the exported indent all take their size from here, so a new
 * value keeps text below in line with the label. The tick's path has coordinates in a 20 by 20
 * view box and scales along.
 */
const QUIET_BOX_SIZE = 20;
const QUIET_GAP = SPACE.sm;

/** Lines a text up with the label of the quiet checkbox above it. */
export const QUIET_CHECKBOX_INDENT = QUIET_BOX_SIZE + QUIET_GAP;

/**
 * Box colours and tick opacity share this duration, so they finish together.
 */
const TRANSITION_MS = 150;

type CheckboxProps = {
  isChecked: boolean;
  /** Asks for the opposite state; the box waits for its owner. */
  onChange: (isChecked: boolean) => void;
  /**
   * When set, it is announced in place of the text found in `children`.
   */
  accessibilityLabel?: string;
  /** The label. */
  children?: ReactNode;
  isDisabled?: boolean;
  /** The quiet one is for dense lists and labels of several lines. */
  tone?: 'solid' | 'quiet';
};

export function Checkbox({
  isChecked,
  onChange,
  accessibilityLabel,
  children,
  isDisabled = false,
  tone = 'solid',
}: CheckboxProps) {
  const palette = usePalette();
  const { isFocused, focusHandlers } = useFocusFlag();
  // The quiet row has no minimum height, so it gets extra touch room above and below; the solid
  // row relies on `CONTROL_HEIGHT` instead.
  const isQuiet = tone === 'quiet';

  return (
    <Pressable
      role="checkbox"
      aria-checked={isChecked}
      aria-label={accessibilityLabel}
      disabled={isDisabled}
      hitSlop={isQuiet ? { top: SPACE.sm, bottom: SPACE.xs } : undefined}
      onPress={() => onChange(!isChecked)}
      {...focusHandlers}
      style={[
        isQuiet ? styles.quietRow : styles.row,
        isDisabled && isQuiet && { opacity: palette.disabledOpacity },
      ]}
    >
      {({ pressed }) => (
        <>
          {isQuiet ? (
            <LineMark>
              <QuietBox isChecked={isChecked} isPressed={pressed} />
            </LineMark>
          ) : (
            <SolidBox isChecked={isChecked} />
          )}
          <View style={styles.label}>{children}</View>
          {isFocused ? <FocusRing radius={RADIUS.sm} /> : null}
        </>
      )}
    </Pressable>
  );
}

/**
 * The tick is mounted only while checked. The box has a fixed size, so the label doesn't move when
 * the tick comes or goes.
 */
function SolidBox({ isChecked }: { isChecked: boolean }) {
  const { accent, accentLabel, checkboxBorder } = usePalette();
  return (
    <View
      style={[
        styles.box,
        isChecked
          ? { borderColor: accent, backgroundColor: accent }
          : { borderColor: checkboxBorder },
      ]}
    >
      {isChecked ? <CheckIcon size={16} strokeWidth={2.5} color={accentLabel} /> : null}
    </View>
  );
}

/**
 * The tick stays mounted and only changes its opacity: were it removed when unchecked, there would
 * be nothing left to fade out.
 */
function QuietBox({ isChecked, isPressed }: { isChecked: boolean; isPressed: boolean }) {
  const palette = usePalette();
  // Border and background both use this colour when checked, so the border melts into the box.
  // `fill` counts only while unchecked.
  const checkedColor = isPressed ? palette.accentPressed : palette.accent;
  const fill = isPressed ? palette.neutralFillPressed : palette.fieldFill;

  return (
    <Animated.View
      style={[
        styles.quietBox,
        {
          borderColor: isChecked ? checkedColor : palette.quietCheckboxBorder,
          backgroundColor: isChecked ? checkedColor : fill,
          transitionProperty: ['borderColor', 'backgroundColor'],
          transitionDuration: TRANSITION_MS,
        },
      ]}
    >
      <Animated.View
        style={[
          styles.tick,
          {
            opacity: isChecked ? 1 : 0,
            transitionProperty: 'opacity',
            transitionDuration: TRANSITION_MS,
          },
        ]}
      >
        <Svg width={QUIET_BOX_SIZE} height={QUIET_BOX_SIZE} viewBox="0 0 20 20">
          <Path
            d="M6 10.25L8.75 13L14 7.25"
            fill="none"
            stroke={palette.accentLabel}
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The quiet row aligns to the top, which keeps the box at the first line of a long label; the
 * solid row centres its box.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: CONTROL_HEIGHT,
    borderRadius: RADIUS.sm,
  },
  quietRow: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: QUIET_GAP,
    borderRadius: RADIUS.sm,
  },
  label: { flex: 1 },
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 6,
  },
  quietBox: {
    width: QUIET_BOX_SIZE,
    height: QUIET_BOX_SIZE,
    borderWidth: FIELD_BORDER_WIDTH,
    borderRadius: 6,
  },
  // Covers the border too.
  tick: { position: 'absolute', top: -FIELD_BORDER_WIDTH, left: -FIELD_BORDER_WIDTH },
});
