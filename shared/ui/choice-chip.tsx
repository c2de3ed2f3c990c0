/*
 * Draws a pill that acts as one radio option and keeps no choice of its own: `isSelected` comes in
 * and a press goes out through `onPress`. The selected state decides the fill, the text colour and
 * the colour of the stroke together.
 */
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { COMPACT_CONTROL_HEIGHT, PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { INNER_STROKE_WIDTH, InnerStroke } from '@/shared/ui/inner-stroke';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

type ChoiceChipProps = {
  label: string;
  isSelected: boolean;
  isDisabled?: boolean;
  onPress?: () => void;
  /**
   * Comes after the resting fill but before the state styles, so a background given here shows
   * only at rest: the selected and pressed fills still win, and so does the disabled opacity.
   */
  style?: StyleProp<ViewStyle>;
};

/** One option of a group whose view has the role "radiogroup"; the group's owner keeps the choice. */
export function ChoiceChip({
  label,
  isSelected,
  isDisabled = false,
  onPress,
  style,
}: ChoiceChipProps) {
  const palette = usePalette();

  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      disabled={isDisabled}
      hitSlop={verticalTouchSlop(COMPACT_CONTROL_HEIGHT)}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        styles.chip,
        { backgroundColor: palette.framedFill },
        style,
        isSelected && { backgroundColor: palette.tabSelected },
        pressed && !isSelected && { backgroundColor: palette.neutralFillPressed },
        isDisabled && { opacity: palette.disabledOpacity },
      ]}
    >
      <AppText
        variant="composerChip"
        numberOfLines={1}
        style={{ color: isSelected ? palette.handwriting : palette.composerQuiet }}
      >
        {label}
      </AppText>
      <InnerStroke
        color={isSelected ? palette.tabCountSelected : palette.composerEdge}
        radius={PILL_RADIUS}
      />
    </Pressable>
  );
}

/**
 * The stroke's width is added to the padding on all sides, so a thicker stroke doesn't crowd the
 * label. A chip grows no wider than its parent.
 */
const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    paddingHorizontal: SPACE.lg + INNER_STROKE_WIDTH,
    paddingVertical: 9 + INNER_STROKE_WIDTH,
    borderRadius: PILL_RADIUS,
  },
});
