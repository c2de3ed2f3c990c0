/*
 * Lays out the row of tabs with the fog and the glow behind it and the mini player above it. The
 * router's state gives the tabs and the selection, while local state knows only whether the "more"
 * sheet is open. Both feed one selected index, which lights the item and places the glow.
 */
import type { BottomTabBarProps } from 'expo-router/js-tabs';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { MoreSheet } from '@/modules/navigation/components/more-sheet';
import { TabBarBrand } from '@/modules/navigation/components/tab-bar-brand';
import { TabBarFog } from '@/modules/navigation/components/tab-bar-fog';
import { TabBarGlow } from '@/modules/navigation/components/tab-bar-glow';
import { TabBarItem } from '@/modules/navigation/components/tab-bar-item';
import { getTabCenter, TAB_BAR_FADE_ROOM } from '@/modules/navigation/lib/tab-geometry';
import { MiniPlayer } from '@/modules/player/components/mini-player';
import { HOME_ROUTE, TAB_ROUTES } from '@/shared/navigation/tab-routes';
import { SPACE } from '@/shared/theme/tokens';

/**
 * Used both as the row's padding and in the glow's position; the two must agree, or the light
 * would miss its tab.
 */
const ROW_INSET = 14;
const MORE_LABEL = 'Ещё';

/**
 * The reported height includes the fade room above the row, as that is the dock's own padding.
 */
type TabBarProps = BottomTabBarProps & { onHeightChange: (height: number) => void };

/** The dock at the bottom of the window. It lies over the screens, which keep clear of its height. */
export function TabBar({
  state,
  descriptors,
  emitter,
  navigateToTab,
  insets,
  onHeightChange,
}: TabBarProps) {
  const { width } = useWindowDimensions();
  const [isMoreOpen, setIsMoreOpen] = useState(false);

  // Falls back to the route's name when a screen sets no title. The glow is placed by the same
  // texts that are drawn.
  const titles = state.routes.map((route) => descriptors[route.key]?.options.title ?? route.name);
  // The "more" item comes after the routes. With four routes its index is 4, and no route is shown
  // as active while the sheet is open.
  const selectedIndex = isMoreOpen ? state.routes.length : state.index;
  // The centre is found inside the padded row and then moved by the inset: a window of 390 leaves
  // a row of 362, and 14 is added to the result.
  const selectedCenter =
    ROW_INSET + getTabCenter([...titles, MORE_LABEL], selectedIndex, width - ROW_INSET * 2);

  // The event goes out even for the tab already open, so its listeners can react to a repeated
  // press. Navigation follows only for another tab, and only if no listener prevented it. The
  // comparison uses the router's index, not the lit one, which differs while the sheet is open.
  const pressTab = (index: number) => {
    const route = state.routes[index];
    if (!route) return;
    const event = emitter.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (index !== state.index && !event.defaultPrevented) navigateToTab(route.key);
  };

  return (
    <View
      style={styles.dock}
      onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)}
    >
      <TabBarFog />
      <TabBarGlow center={selectedCenter} />
      <MiniPlayer placement="floating" />
      <View
        role="tablist"
        // It draws nothing, but holds the touches beside its tabs.
        collapsable={false}
        style={[styles.row, { paddingBottom: insets.bottom + SPACE.xs }]}
      >
        {state.routes.map((route, index) => {
          const label = titles[index] ?? route.name;
          const face = { label, isActive: index === selectedIndex, onPress: () => pressTab(index) };
          if (route.name === HOME_ROUTE) return <TabBarBrand key={route.key} {...face} />;
          const icon = TAB_ROUTES.find(({ name }) => name === route.name)?.icon;
          if (!icon) return null;
          // A number becomes text here, so 0 turns into "0" and is drawn; a screen without unread
          // items has to leave the badge undefined.
          const badge = descriptors[route.key]?.options.tabBarBadge;
          return <TabBarItem key={route.key} {...face} icon={icon} badge={badge?.toString()} />;
        })}
        <TabBarItem
          icon="more"
          label={MORE_LABEL}
          role="button"
          isActive={isMoreOpen}
          onPress={() => setIsMoreOpen(true)}
        />
      </View>
      {isMoreOpen && <MoreSheet onClose={() => setIsMoreOpen(false)} />}
    </View>
  );
}

/**
 * With 'box-none' the dock itself takes no touches, so the screen under the fade room can still be
 * pressed.
 */
const styles = StyleSheet.create({
  dock: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    paddingTop: TAB_BAR_FADE_ROOM,
    pointerEvents: 'box-none',
  },
  row: { flexDirection: 'row', paddingHorizontal: ROW_INSET },
});
