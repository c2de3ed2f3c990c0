/*
 * Draws a compact pill that opens filters and tells how many are active. The count comes from the
 * caller; the button itself tracks nothing but keyboard focus and the press.
 */
import { Pressable, StyleSheet } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { COMPACT_CONTROL_HEIGHT, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CountBadge } from '@/shared/ui/count-badge';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';
import { FiltersIcon } from '@/shared/ui/icons/filters-icon';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

type FiltersButtonProps = {
  activeCount: number;
  onPress: () => void;
};

/**
 * A count of 0 hides the badge and gives the plain label, while 2 shows the badge and is read out
 * as "Фильтры, выбрано: 2". The press event is dropped, so `onPress` is called without arguments.
 */
export function FiltersButton({ activeCount, onPress }: FiltersButtonProps) {
  const palette = usePalette();
  const { isFocused, focusHandlers } = useFocusFlag();

  return (
    <Pressable
      role="button"
      aria-label={activeCount > 0 ? `Фильтры, выбрано: ${activeCount}` : 'Фильтры'}
      hitSlop={verticalTouchSlop(COMPACT_CONTROL_HEIGHT)}
      onPress={() => onPress()}
      {...focusHandlers}
      style={({ pressed }) => [
        styles.pill,
        { backgroundColor: pressed ? palette.pillFillPressed : palette.pillFill },
      ]}
    >
      <FiltersIcon {...SMALL_ICON} color={palette.textPrimary} />
      <AppText variant="label">Фильтры</AppText>
      {activeCount > 0 ? (
        <CountBadge text={String(activeCount)} color={palette.accentLabel} fill={palette.accent} />
      ) : null}
      {isFocused ? <FocusRing radius={COMPACT_CONTROL_HEIGHT / 2} /> : null}
    </Pressable>
  );
}

/**
 * A radius of half the height makes the ends round; the focus ring uses the same radius to follow
 * them.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    height: COMPACT_CONTROL_HEIGHT,
    paddingHorizontal: 14,
    borderRadius: COMPACT_CONTROL_HEIGHT / 2,
  },
});
