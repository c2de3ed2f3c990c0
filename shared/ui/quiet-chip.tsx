import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { INNER_STROKE_WIDTH, InnerStroke } from '@/shared/ui/inner-stroke';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

const CHIP_HEIGHT = 32;
const GLYPH_SIZE = 12;

type QuietChipProps = {
  label: string;
  icon: IconView;
  isDisabled?: boolean;
  isBusy?: boolean;
  /** The chip lies over a picture or glass. */
  isOnCover?: boolean;
  /** The chip takes the width of its content instead of its share of the row. */
  isInline?: boolean;
  /** How many lines a long label may take before it is cut. */
  maxLines?: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function QuietChip({
  label,
  icon: Icon,
  isDisabled = false,
  isBusy = false,
  isOnCover = false,
  isInline = false,
  // With its own width it is cut only where it is alone in its row.
  maxLines = isInline ? 2 : 1,
  onPress,
  style,
}: QuietChipProps) {
  const palette = usePalette();
  const labelColor = isOnCover ? palette.glassLabel : palette.composerQuiet;
  const glyphColor = isOnCover ? palette.glassLabel : palette.composerChipIcon;

  return (
    <Pressable
      role="button"
      // Of a busy button without it the phone says only that it is busy.
      aria-label={isBusy ? label : undefined}
      aria-busy={isBusy}
      disabled={isDisabled}
      hitSlop={verticalTouchSlop(CHIP_HEIGHT)}
      // Busy is not disabled: the chip stays in place for screen readers and only ignores presses.
      onPress={() => {
        if (!isBusy) onPress?.();
      }}
      style={({ pressed }) => [
        styles.chip,
        { backgroundColor: palette.framedFill },
        !isInline && styles.sharing,
        style,
        pressed && !isBusy && { backgroundColor: palette.neutralFillPressed },
        isDisabled && { opacity: palette.disabledOpacity },
      ]}
    >
      <AppText
        variant="composerChip"
        numberOfLines={maxLines}
        style={[styles.label, { color: labelColor }]}
      >
        {label}
      </AppText>
      {isBusy ? (
        <ActivityIndicator size={GLYPH_SIZE} color={glyphColor} />
      ) : (
        <Icon size={GLYPH_SIZE} color={glyphColor} />
      )}
      <InnerStroke color={palette.composerEdge} radius={PILL_RADIUS} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    maxWidth: '100%',
    paddingHorizontal: SPACE.lg + INNER_STROKE_WIDTH,
    paddingVertical: 7 + INNER_STROKE_WIDTH,
    borderRadius: PILL_RADIUS,
  },
  sharing: { flex: 1 },
  label: { flexShrink: 1 },
});
