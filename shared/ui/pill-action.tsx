import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import type { ColorRole } from '@/shared/theme/color-role';
import { PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import type { TextStyleName } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

const COMPACT_HEIGHT = 37;

export type PillTone = 'accent' | 'quiet' | 'danger' | 'warning';

type ToneLook = {
  fill: ColorRole;
  pressedFill: ColorRole;
  label: ColorRole;
  labelVariant: TextStyleName;
};

const TONES: Record<PillTone, ToneLook> = {
  accent: {
    fill: 'tabSelected',
    pressedFill: 'tabCountSelected',
    label: 'handwriting',
    labelVariant: 'dialogAction',
  },
  danger: {
    fill: 'dangerFill',
    pressedFill: 'dangerFillPressed',
    label: 'danger',
    labelVariant: 'dialogAction',
  },
  warning: {
    fill: 'warningFill',
    pressedFill: 'warningFillPressed',
    label: 'warning',
    labelVariant: 'dialogAction',
  },
  quiet: {
    fill: 'framedFill',
    pressedFill: 'neutralFillPressed',
    label: 'composerLabel',
    labelVariant: 'dialogQuietAction',
  },
};

type PillActionProps = {
  label: string;
  tone: PillTone;
  isLoading?: boolean;
  isDisabled?: boolean;
  /** The pill lies over a picture or glass; only the quiet tone looks different there. */
  isOnCover?: boolean;
  /** The pill stands on its own instead of taking the width that its container gives it. */
  isInline?: boolean;
  /** A low pill on its own beside other small controls. */
  isCompact?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function PillAction({
  label,
  tone,
  isLoading = false,
  isDisabled = false,
  isOnCover = false,
  isInline = false,
  isCompact = false,
  onPress,
  style,
}: PillActionProps) {
  const palette = usePalette();
  const look = TONES[tone];
  const labelColor = palette[tone === 'quiet' && isOnCover ? 'glassLabel' : look.label];

  return (
    <Pressable
      role="button"
      // Of a busy button without it the phone says only that it is busy.
      aria-label={isLoading ? label : undefined}
      aria-busy={isLoading}
      disabled={isDisabled || isLoading}
      hitSlop={isCompact ? verticalTouchSlop(COMPACT_HEIGHT) : undefined}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        styles.pill,
        isInline && styles.inline,
        isCompact && styles.compact,
        isLoading && !isInline && !isCompact && styles.loading,
        { backgroundColor: palette[pressed ? look.pressedFill : look.fill] },
        isDisabled && { opacity: palette.disabledOpacity },
        style,
      ]}
    >
      {isLoading ? (
        <ActivityIndicator size="small" color={labelColor} style={styles.spinner} />
      ) : null}
      <AppText
        variant={look.labelVariant}
        numberOfLines={3}
        style={[styles.label, { color: labelColor }]}
      >
        {label}
      </AppText>
      {tone === 'quiet' ? <InnerStroke color={palette.framedEdge} radius={PILL_RADIUS} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    maxWidth: '100%',
    paddingVertical: 16,
    paddingHorizontal: SPACE.md,
    borderRadius: PILL_RADIUS,
  },
  inline: { paddingHorizontal: 28 },
  compact: { paddingVertical: 10, paddingHorizontal: SPACE.lg },
  // Makes room for the spinner: beside another pill a wider one would go below it.
  loading: { paddingHorizontal: SPACE.xs },
  // Higher than the label, and the pill keeps its height.
  spinner: { marginVertical: -2 },
  label: { flexShrink: 1, textAlign: 'center' },
});
