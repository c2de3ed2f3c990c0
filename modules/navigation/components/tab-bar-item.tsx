/*
 * Draws one item of the bar as two identical faces, idle and active, stacked on each other. One
 * shared value from 0 to 1 sets both opacities, so a change of selection is a cross-fade and the
 * colours themselves are never animated. The badge and the focus ring lie over the faces.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import {
  getTabWeight,
  TAB_HEIGHT,
  TAB_PRESSED_OPACITY,
} from '@/modules/navigation/lib/tab-geometry';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';
import { NavIcon, type NavIconName } from '@/shared/ui/icons/nav-icon';

const ICON_SIZE = 23;
const COLOR_TIMING = { duration: 180 };

type TabBarItemProps = {
  icon: NavIconName;
  label: string;
  /**
   * Text that is ready to draw; undefined or an empty string shows no badge.
   */
  badge?: string;
  isActive: boolean;
  /**
   * 'button' is for an item that opens something other than a tab's screen.
   */
  role?: 'tab' | 'button';
  onPress: () => void;
};

/**
 * The badge is spoken as part of the name: "Сообщения" with "3" becomes "Сообщения, непрочитанных:
 * 3". The active face is hidden from assistive technology because it repeats the idle one. The
 * item's share of the row comes from getTabWeight, the weight of its label, and not from an equal
 * split.
 */
export function TabBarItem({
  icon,
  label,
  badge,
  isActive,
  role = 'tab',
  onPress,
}: TabBarItemProps) {
  const styles = useThemedStyles();
  const { isFocused, focusHandlers } = useFocusFlag();
  // Starts at the current state, so an item that mounts selected does not fade in.
  const progress = useSharedValue(isActive ? 1 : 0);
  // The two opacities add up to 1: at a progress of 0.25 the idle face has 0.75 and the active one
  // 0.25.
  const idleStyle = useAnimatedStyle(() => ({ opacity: 1 - progress.get() }));
  const activeStyle = useAnimatedStyle(() => ({ opacity: progress.get() }));

  useEffect(() => progress.set(withTiming(isActive ? 1 : 0, COLOR_TIMING)), [isActive, progress]);

  return (
    <Pressable
      role={role}
      aria-label={badge ? `${label}, непрочитанных: ${badge}` : label}
      aria-selected={isActive}
      onPress={onPress}
      {...focusHandlers}
      style={({ pressed }) => [
        styles.tab,
        { flex: getTabWeight(label) },
        pressed && { opacity: TAB_PRESSED_OPACITY },
      ]}
    >
      <Animated.View style={[styles.face, idleStyle]}>
        <TabFace icon={icon} label={label} color={styles.idle.color} />
      </Animated.View>
      <Animated.View aria-hidden style={[styles.face, activeStyle]}>
        <TabFace icon={icon} label={label} color={styles.active.color} />
      </Animated.View>
      {badge ? (
        <View style={styles.badge}>
          <AppText variant="counter" allowFontScaling={false} style={styles.badgeText}>
            {badge}
          </AppText>
        </View>
      ) : null}
      {isFocused && <FocusRing radius={SPACE.md} />}
    </Pressable>
  );
}

/**
 * Both faces must have the same layout, or the icon would seem to jump during the fade; only the
 * colour differs between them. A long label shrinks to three quarters of its size at the least.
 */
function TabFace({ icon, label, color }: { icon: NavIconName; label: string; color: string }) {
  return (
    <>
      <NavIcon name={icon} size={ICON_SIZE} color={color} />
      <AppText
        variant="navLabel"
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.75}
        maxFontSizeMultiplier={1.2}
        style={{ color }}
      >
        {label}
      </AppText>
    </>
  );
}

/**
 * The faces fill the tab absolutely, which is what lays one exactly over the other. The badge
 * starts just right of the middle, at the icon's shoulder. Its minimum width equals its height of
 * 18 and the radius is half of that, so a short count sits in a circle and a longer one in a pill.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  tab: { height: TAB_HEIGHT },
  face: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    // Neighbouring labels stay apart.
    paddingHorizontal: SPACE.xxs,
  },
  idle: { color: palette.navIdle },
  active: { color: palette.handwriting },
  badge: {
    position: 'absolute',
    top: 1,
    left: '50%',
    marginLeft: SPACE.xs,
    minWidth: 18,
    height: 18,
    paddingHorizontal: SPACE.xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 9,
    borderColor: palette.canvas,
    backgroundColor: palette.handwriting,
  },
  badgeText: { color: palette.canvas },
}));
