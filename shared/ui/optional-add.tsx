/*
 * Offers three dashed buttons for adding something optional: a full row, a small chip and a card
 * with a hint. All of them draw through `DashedButton`, which owns the press, the outline and the
 * disabled look. It hands its pressed state down to a render function, so that icon and text
 * change colour together with the outline. Row and chip share `PlusLabel`; the card lays out its
 * own icon and texts.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { LARGE_CONTROL_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { AppText, type AppTextProps } from '@/shared/ui/app-text';
import { LARGE_FIELD_RADIUS } from '@/shared/ui/field-style';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

/**
 * Sets the drawn height of the chip and is also what its touch slop is worked out from, so a
 * change here keeps both in step.
 */
const CHIP_HEIGHT = 40;

/**
 * The picked props are the ones a caller may hand on to the pressable. They are spread first, so
 * the role, the disabled state and the press handler set after them can't be replaced.
 */
type DashedButtonProps = {
  isDisabled?: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  /**
   * A function rather than plain nodes, because the contents need to know whether the button is
   * pressed.
   */
  children: (state: { pressed: boolean }) => ReactNode;
} & Pick<PressableProps, 'accessibilityHint' | 'aria-busy' | 'aria-label' | 'hitSlop'>;

/** The look of what may be left out: a thin dashed outline that fills while it is pressed. */
export function DashedButton({
  isDisabled = false,
  onPress,
  style,
  children,
  ...touch
}: DashedButtonProps) {
  const palette = usePalette();
  // The order of the styles matters: the caller's comes last and wins over the outline, the
  // colours and the dimming. `onPress` is wrapped so that handlers get no press event as an
  // argument.
  return (
    <Pressable
      {...touch}
      role="button"
      disabled={isDisabled}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.outline,
        pressed
          ? {
              borderColor: palette.optionalEdgePressed,
              backgroundColor: palette.optionalFillPressed,
            }
          : { borderColor: palette.optionalEdge },
        isDisabled && { opacity: palette.disabledOpacity },
        style,
      ]}
    >
      {children}
    </Pressable>
  );
}

type OptionalAddProps = {
  /** What the press adds, as a verb phrase. */
  label: string;
  isDisabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Adds an item to a list. */
export function OptionalAddRow({ label, isDisabled, onPress, style }: OptionalAddProps) {
  // Two lines fit because the row has only a minimum height and grows with its label.
  return (
    <DashedButton isDisabled={isDisabled} onPress={onPress} style={[styles.row, style]}>
      {({ pressed }) => (
        <PlusLabel isPressed={pressed} plusSize={14} variant="dialogText" numberOfLines={2}>
          {label}
        </PlusLabel>
      )}
    </DashedButton>
  );
}

/** Shows a field that is hidden until it is asked for. */
export function OptionalAddChip({ label, isDisabled, onPress, style }: OptionalAddProps) {
  // The chip's height is fixed, so its label keeps to one line. A long one shrinks within the
  // chip, which is never wider than its parent.
  return (
    <DashedButton
      isDisabled={isDisabled}
      hitSlop={verticalTouchSlop(CHIP_HEIGHT)}
      onPress={onPress}
      style={[styles.chip, style]}
    >
      {({ pressed }) => (
        <PlusLabel isPressed={pressed} plusSize={12} variant="composerChip" numberOfLines={1}>
          {label}
        </PlusLabel>
      )}
    </DashedButton>
  );
}

/**
 * Takes the props of `AppText` as well; the label itself arrives as `children` and passes through
 * with the rest.
 */
type PlusLabelProps = {
  isPressed: boolean;
  plusSize: number;
} & AppTextProps;

/**
 * `style` is set after the spread, so one passed by a caller would be dropped. The fragment leaves
 * the plus and the label as direct children of the button, whose row layout and gap place them.
 */
function PlusLabel({ isPressed, plusSize, ...label }: PlusLabelProps) {
  const palette = usePalette();
  const color = isPressed ? palette.contentText : palette.composerQuiet;
  return (
    <>
      <PlusSolidIcon
        size={plusSize}
        color={isPressed ? palette.handwriting : palette.composerChipIcon}
      />
      <AppText {...label} style={[styles.label, { color }]} />
    </>
  );
}

type OptionalAddCardProps = {
  icon: IconView;
  title: string;
  /** Why the addition is optional, or what it needs. */
  hint: string;
  isDisabled?: boolean;
  onPress: () => void;
};

/** Adds a whole block and says what for. */
export function OptionalAddCard({
  icon: Icon,
  title,
  hint,
  isDisabled,
  onPress,
}: OptionalAddCardProps) {
  const palette = usePalette();
  // Pressing recolours the icon only; title and hint keep their colours while the outline and fill
  // change around them.
  return (
    <DashedButton
      isDisabled={isDisabled}
      accessibilityHint={hint}
      onPress={onPress}
      style={styles.card}
    >
      {({ pressed }) => (
        <>
          <Icon size={18} color={pressed ? palette.handwriting : palette.contentMuted} />
          <View style={styles.cardTexts}>
            <AppText variant="contentName" style={{ color: palette.contentText }}>
              {title}
            </AppText>
            <AppText variant="composerChip" style={{ color: palette.composerFaint }}>
              {hint}
            </AppText>
          </View>
        </>
      )}
    </DashedButton>
  );
}

/**
 * `outline` holds what the three shapes share; each shape adds its own gap, padding and radius
 * over it.
 */
const styles = StyleSheet.create({
  outline: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
  },
  row: {
    gap: SPACE.sm + SPACE.xxs,
    minHeight: LARGE_CONTROL_HEIGHT,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    borderRadius: LARGE_FIELD_RADIUS,
  },
  chip: {
    alignSelf: 'flex-start',
    gap: SPACE.sm,
    maxWidth: '100%',
    height: CHIP_HEIGHT,
    paddingLeft: SPACE.md,
    paddingRight: SPACE.md + SPACE.xxs,
    borderRadius: 10,
  },
  label: { flexShrink: 1 },
  card: {
    gap: 14,
    paddingHorizontal: SPACE.lg,
    paddingVertical: 14,
    borderRadius: LARGE_FIELD_RADIUS,
  },
  cardTexts: { flex: 1, gap: 2 },
});
