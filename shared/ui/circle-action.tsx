/*
 * Draws a round icon button that can show a spinner in place of its icon. While busy it still
 * receives presses but drops them and skips the pressed fill, whereas a disabled one gets no
 * presses at all.
 */
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { InnerStroke } from '@/shared/ui/inner-stroke';

export const CIRCLE_ACTION_SIZE = 48;

type CircleActionProps = {
  icon: IconView;
  /** Spoken, not shown. */
  label: string;
  /**
   * Null and undefined both fall back to the palette's icon colour. The spinner takes the same
   * colour, so the tint stays when it replaces the icon.
   */
  iconColor?: string | null;
  isDisabled?: boolean;
  isBusy?: boolean;
  onPress?: () => void;
  /**
   * Applied last, so it can override even the disabled opacity. The stroke's radius doesn't follow
   * it and stays at half of `CIRCLE_ACTION_SIZE`.
   */
  style?: StyleProp<ViewStyle>;
};

export function CircleAction({
  icon: Icon,
  label,
  iconColor,
  isDisabled = false,
  isBusy = false,
  onPress,
  style,
}: CircleActionProps) {
  const palette = usePalette();
  const color = iconColor ?? palette.framedIcon;

  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={isBusy}
      disabled={isDisabled}
      // Busy is not disabled: the button stays in place for screen readers and only ignores presses.
      onPress={() => {
        if (!isBusy) onPress?.();
      }}
      style={({ pressed }) => [
        styles.circle,
        { backgroundColor: pressed && !isBusy ? palette.neutralFillPressed : palette.framedFill },
        isDisabled && { opacity: palette.disabledOpacity },
        style,
      ]}
    >
      {isBusy ? <ActivityIndicator size="small" color={color} /> : <Icon size={18} color={color} />}
      <InnerStroke color={palette.framedEdge} radius={CIRCLE_ACTION_SIZE / 2} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: CIRCLE_ACTION_SIZE,
    height: CIRCLE_ACTION_SIZE,
    borderRadius: CIRCLE_ACTION_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
