/*
 * Renders a button whose colours come from its variant and whose measures come from its size. The
 * variant also decides which size table is read, because links have a shape of their own while all
 * others are pills. Pressed state picks the second set of colours, and loading swaps the icon for
 * a spinner and blocks presses. The caller's style is applied after the built-in ones.
 */
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import type { ColorRole } from '@/shared/theme/color-role';
import {
  COMPACT_CONTROL_HEIGHT,
  CONTROL_HEIGHT,
  ICON,
  LARGE_CONTROL_HEIGHT,
  RADIUS,
  SMALL_ICON,
  SPACE,
} from '@/shared/theme/tokens';
import {
  FONT_WEIGHT,
  interWeight,
  OPTICAL_SIZE,
  type TextStyleName,
} from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { touchSlop, verticalTouchSlop } from '@/shared/ui/touch-slop';

/**
 * Entries are names of palette roles, not colours, so one table serves each palette; they are
 * looked up at render.
 */
type VariantLook = {
  /** Absent: transparent. */
  fill?: ColorRole;
  /**
   * Needed wherever the fill should remain while pressed: the plain `fill` is not a fallback, so
   * without this a pressed button turns transparent.
   */
  pressedFill?: ColorRole;
  /** Colours the label, the icon and the spinner. */
  content: ColorRole;
  pressedContent: ColorRole;
  /**
   * Without it the ring receives an undefined colour.
   */
  focusRing?: ColorRole;
};

const PILL_FILL = { fill: 'pillFill', pressedFill: 'pillFillPressed' } as const;

/**
 * `satisfies` checks each entry but keeps the literal keys, from which `ButtonVariant` is derived.
 * A new entry here is at once a valid variant.
 */
const VARIANTS = {
  primary: {
    fill: 'accent',
    pressedFill: 'accentPressed',
    content: 'accentLabel',
    pressedContent: 'accentLabel',
    focusRing: 'textPrimary',
  },
  secondary: { ...PILL_FILL, content: 'textPrimary', pressedContent: 'textPrimary' },
  quiet: { pressedFill: 'neutralFill', content: 'textSecondary', pressedContent: 'textPrimary' },
  quietDanger: { pressedFill: 'dangerTint', content: 'textSecondary', pressedContent: 'danger' },
  tintedAccent: {
    fill: 'accentButton',
    pressedFill: 'accentButtonPressed',
    content: 'accentText',
    pressedContent: 'accentTextPressed',
  },
  softAccent: { ...PILL_FILL, content: 'accentText', pressedContent: 'accentTextPressed' },
  softWarning: { ...PILL_FILL, content: 'warningStrong', pressedContent: 'warningStrong' },
  softDanger: { ...PILL_FILL, content: 'dangerStrong', pressedContent: 'dangerStrong' },
  link: { content: 'accentText', pressedContent: 'accentTextPressed' },
} satisfies Record<string, VariantLook>;

export type ButtonVariant = keyof typeof VARIANTS;

type ButtonSize = 'large' | 'regular' | 'compact';

/**
 * `borderRadius` is required in the box because the focus ring copies it.
 */
type SizeLook = {
  box: ViewStyle & { borderRadius: number };
  hitSlop?: PressableProps['hitSlop'];
  labelVariant: TextStyleName;
  icon: { size: number; strokeWidth: number };
};

export const COMPACT_BUTTON_PADDING = 14;

/**
 * Half the minimum height makes round ends: 40 gives a radius of 20. The height is a minimum, so a
 * label on two lines can make the box taller while the radius stays.
 */
const pillBox = (height: number, paddingHorizontal: number) => ({
  minHeight: height,
  paddingHorizontal,
  borderRadius: height / 2,
});

const PILL_SIZES: Record<ButtonSize, SizeLook> = {
  large: { box: pillBox(LARGE_CONTROL_HEIGHT, 20), labelVariant: 'bodyStrong', icon: SMALL_ICON },
  regular: { box: pillBox(CONTROL_HEIGHT, 20), labelVariant: 'heading', icon: ICON },
  compact: {
    box: pillBox(COMPACT_CONTROL_HEIGHT, COMPACT_BUTTON_PADDING),
    hitSlop: verticalTouchSlop(COMPACT_CONTROL_HEIGHT),
    labelVariant: 'label',
    icon: SMALL_ICON,
  },
};

const LINK_HEIGHT = 32;

/**
 * One shape for all link sizes; the sizes differ in label and icon. The negative margin cancels
 * the side padding, so the pressed and focused area reaches past the text without shifting it.
 */
const LINK_SHAPE = {
  box: {
    minHeight: LINK_HEIGHT,
    borderRadius: RADIUS.sm,
    paddingHorizontal: SPACE.sm,
    // Lines the text up with the content beside it.
    marginHorizontal: -SPACE.sm,
  },
  hitSlop: touchSlop(LINK_HEIGHT),
};

const LINK_SIZES: Record<ButtonSize, SizeLook> = {
  large: { ...LINK_SHAPE, labelVariant: 'bodyStrong', icon: ICON },
  regular: { ...LINK_SHAPE, labelVariant: 'bodyStrong', icon: ICON },
  compact: { ...LINK_SHAPE, labelVariant: 'calloutStrong', icon: SMALL_ICON },
};

/** Laid over the label's text style in the large size of every variant. */
const LARGE_LABEL_FONT = interWeight(FONT_WEIGHT.medium, OPTICAL_SIZE.max);

type ButtonProps = {
  label: string;
  accessibilityLabel?: string;
  variant?: ButtonVariant;
  size?: ButtonSize;
  /**
   * Replaces the text style of the size; a large button still lays its own family over it.
   */
  labelVariant?: TextStyleName;
  icon?: IconView;
  isDisabled?: boolean;
  isLoading?: boolean;
  /**
   * Replaces the slop of the size instead of adding to it.
   */
  hitSlop?: PressableProps['hitSlop'];
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * The label doubles as the accessible name unless another is given. `isDisabled` and `isLoading`
 * both stop presses, but just `isDisabled` dims the button, so a loading one keeps its full colour
 * around the spinner. The press handler is called without the event, so a callback with optional
 * parameters does not receive it by accident.
 */
export function Button({
  label,
  accessibilityLabel = label,
  variant = 'secondary',
  size = 'regular',
  labelVariant,
  icon: Icon,
  isDisabled = false,
  isLoading = false,
  hitSlop,
  onPress,
  style,
}: ButtonProps) {
  const palette = usePalette();
  const { isFocused, focusHandlers } = useFocusFlag();
  // The annotation widens the entry to the common type, so that optional roles can be read even on
  // variants that leave them out.
  const look: VariantLook = VARIANTS[variant];
  const metrics = (variant === 'link' ? LINK_SIZES : PILL_SIZES)[size];

  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      aria-busy={isLoading}
      disabled={isDisabled || isLoading}
      hitSlop={hitSlop ?? metrics.hitSlop}
      onPress={() => onPress?.()}
      {...focusHandlers}
      style={({ pressed }) => {
        // Undefined for `quiet` at rest and for `link` in both states; no background is then set.
        const fill = pressed ? look.pressedFill : look.fill;
        return [
          styles.box,
          metrics.box,
          fill && { backgroundColor: palette[fill] },
          isDisabled && { opacity: palette.disabledOpacity },
          style,
        ];
      }}
    >
      {({ pressed }) => {
        // The spinner, icon and label share this one colour. For a large button the label also
        // takes `LARGE_LABEL_FONT`, which changes the family alone: `bodyStrong` keeps its size of
        // 15 but goes from "Inter-15-500" to "Inter-32-500".
        const color = palette[pressed ? look.pressedContent : look.content];
        return (
          <>
            {isLoading ? <ActivityIndicator size="small" color={color} /> : null}
            {Icon && !isLoading ? <Icon {...metrics.icon} color={color} /> : null}
            <AppText
              variant={labelVariant ?? metrics.labelVariant}
              numberOfLines={2}
              style={[styles.label, size === 'large' && LARGE_LABEL_FONT, { color }]}
            >
              {label}
            </AppText>
            {isFocused ? (
              <FocusRing
                radius={metrics.box.borderRadius}
                color={look.focusRing && palette[look.focusRing]}
              />
            ) : null}
          </>
        );
      }}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
  },
  label: { flexShrink: 1, textAlign: 'center' },
});
