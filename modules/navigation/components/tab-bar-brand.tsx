/*
 * Draws a tab as a handwritten word over an underline image instead of an icon and a label. The
 * caller owns the selection and the press; the only state here is keyboard focus, which adds a
 * ring.
 */
import { Image, Pressable, View } from 'react-native';

import underline from '@/assets/images/tagline-underline.png';
import { TAB_HEIGHT, TAB_PRESSED_OPACITY } from '@/modules/navigation/lib/tab-geometry';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';

type TabBarBrandProps = {
  /** Spoken, not drawn: the tab shows the brand word. */
  label: string;
  /**
   * Reaches assistive technology only: the word looks the same whether or not the tab is selected.
   */
  isActive: boolean;
  onPress: () => void;
};

export function TabBarBrand({ label, isActive, onPress }: TabBarBrandProps) {
  const styles = useThemedStyles();
  const { isFocused, focusHandlers } = useFocusFlag();

  return (
    <Pressable
      role="tab"
      aria-label={label}
      aria-selected={isActive}
      onPress={onPress}
      {...focusHandlers}
      style={({ pressed }) => [styles.tab, pressed && { opacity: TAB_PRESSED_OPACITY }]}
    >
      <View style={styles.brand}>
        <AppText variant="navBrand" numberOfLines={1} allowFontScaling={false} style={styles.word}>
          {'Dorudi\u00A0'}
        </AppText>
        <Image
          aria-hidden
          source={underline}
          resizeMode="stretch"
          tintColor={styles.word.color}
          style={styles.underline}
        />
      </View>
      {isFocused && <FocusRing radius={SPACE.md} />}
    </Pressable>
  );
}

/**
 * The tilt and the lift of 4 are transforms, so they move the drawing without changing the tab's
 * layout. The underline stretches to the width of the word, since 'auto' replaces the image's own
 * width, and its negative margin draws it up under the letters. Its tint is read from the word's
 * style, so a new colour there changes both.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  tab: {
    flex: 1,
    height: TAB_HEIGHT,
    paddingLeft: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  brand: { transform: [{ translateY: -4 }, { rotate: '-2deg' }] },
  word: { paddingLeft: SPACE.xs, color: palette.handwriting },
  underline: {
    alignSelf: 'stretch',
    width: 'auto',
    height: 7,
    marginTop: -2,
    marginHorizontal: SPACE.xs,
  },
}));
