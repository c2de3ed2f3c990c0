/*
 * Shows a round button with a back arrow and leaves the navigation to `onPress`. Its colours come
 * from the current palette, with a separate background while pressed.
 */
import { Pressable } from 'react-native';

import { ArrowLeftIcon } from '@/modules/auth/components/arrow-left-icon';
import { usePalette } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { FIELD_ICON_SIZE } from '@/shared/ui/field-style';

const SIZE = 40;

export function AuthBackButton({ onPress }: { onPress: () => void }) {
  const palette = usePalette();
  const styles = useStyles();

  // The wrapper around `onPress` keeps the press event from reaching the callback, which takes no
  // arguments. `hitSlop` widens the touch area beyond the visible circle.
  return (
    <Pressable
      role="button"
      aria-label="Назад"
      hitSlop={SPACE.xs}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.circle, pressed && styles.pressed]}
    >
      <ArrowLeftIcon size={FIELD_ICON_SIZE} color={palette.textSecondary} />
    </Pressable>
  );
}

/**
 * Half of `SIZE` as the radius makes the square a circle, so both must change together.
 */
const useStyles = createThemedStyles((palette) => ({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 1,
    borderColor: palette.fieldBorder,
    backgroundColor: palette.floatingControl,
  },
  pressed: { backgroundColor: palette.floatingControlPressed },
}));
