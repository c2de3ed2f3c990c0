/*
 * Renders a pressable tile with an icon above a label, sized to share a row equally with its
 * neighbours. Layout that never changes sits in static styles, while colours come from the palette
 * through themed styles. Pressing swaps in a second themed style, and a CSS transition animates
 * the difference.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';

import { usePalette } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { gradient } from '@/shared/theme/gradient';
import { PRESS_FEEDBACK_MS } from '@/shared/theme/motion';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { FONT_WEIGHT, interWeight, OPTICAL_SIZE } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { useWholeWords } from '@/shared/ui/whole-words';

const ICON_SIZE = 20;
/**
 * Names just the properties that pressedTile changes; a new pressed property must be added here
 * too, or it will jump instead of easing.
 */
const PRESS_FEEDBACK: CSSTransitionProperties = {
  transitionProperty: ['transform', 'backgroundColor', 'borderColor'],
  transitionDuration: PRESS_FEEDBACK_MS,
};

type AuthOptionTileProps = {
  icon: IconView;
  label: string;
  /**
   * Swaps the icon for a spinner and blocks presses, but leaves the tile at full opacity;
   * isDisabled is what dims it.
   */
  isLoading?: boolean;
  isDisabled?: boolean;
  onPress: () => void;
};

/** One of the large choices that share a row. */
export function AuthOptionTile({
  icon: Icon,
  label,
  isLoading = false,
  isDisabled = false,
  onPress,
}: AuthOptionTileProps) {
  const palette = usePalette();
  const themedStyles = useThemedStyles();
  // Its result is spread on the text first, and its style is then repeated in the style array,
  // since the later style prop would otherwise replace it.
  const wholeWords = useWholeWords(label, 'callout');
  const { isFocused, focusHandlers } = useFocusFlag();

  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={isLoading}
      disabled={isLoading || isDisabled}
      onPress={() => onPress()}
      {...focusHandlers}
      style={styles.share}
    >
      {({ pressed }) => (
        <Animated.View
          style={[
            styles.tile,
            PRESS_FEEDBACK,
            themedStyles.tile,
            pressed && themedStyles.pressedTile,
            isDisabled && { opacity: palette.disabledOpacity },
          ]}
        >
          <View style={styles.icon}>
            {isLoading ? (
              <ActivityIndicator size="small" color={palette.textTertiary} />
            ) : (
              <Icon size={ICON_SIZE} color={palette.textTertiary} />
            )}
          </View>
          <AppText
            {...wholeWords}
            tone="secondary"
            style={[wholeWords.style, interWeight(FONT_WEIGHT.medium, OPTICAL_SIZE.medium)]}
          >
            {label}
          </AppText>
          {isFocused ? <FocusRing radius={RADIUS.lg} /> : null}
        </Animated.View>
      )}
    </Pressable>
  );
}

/**
 * The border takes one unit of the inset, so padding is SPACE.lg - 1 and content still starts
 * SPACE.lg from the edge. The resting scale of 1 gives the transition a value to move from towards
 * 0.97.
 */
const styles = StyleSheet.create({
  share: { flex: 1 },
  tile: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: SPACE.lg,
    minHeight: 116,
    padding: SPACE.lg - 1,
    borderWidth: 1,
    borderRadius: RADIUS.lg,
    transform: [{ scale: 1 }],
  },
  icon: { alignItems: 'center', justifyContent: 'center', width: ICON_SIZE, height: ICON_SIZE },
});

/**
 * The pressed style is layered over the tile style, so the shadow and gradient stay while fill,
 * edge and scale change.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  tile: {
    backgroundColor: palette.tileFill,
    borderColor: palette.tileEdge,
    boxShadow: palette.tileLift,
    ...gradient(palette.tileSheen),
  },
  pressedTile: {
    backgroundColor: palette.tileFillPressed,
    borderColor: palette.tileEdgePressed,
    transform: [{ scale: 0.97 }],
  },
}));
