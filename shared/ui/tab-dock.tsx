import { useIsFocused } from 'expo-router';
import { createContext, use, useEffect, type ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { hideTabFog } from '@/shared/ui/tab-fog-store';

/**
 * The solid part of the tab bar that covers the bottom of every tab screen; 0 where there is none.
 *
 * Four measures tell a screen what to leave free at its bottom:
 * - `TabDockContext`: the solid part of the tab bar, without the fade above it;
 * - `useDockSpace`: that or the system's inset, for a bar pinned to the bottom, which also takes
 *   the place of the fade;
 * - `useBottomInset`: the whole tab bar with its fade, for content that scrolls beneath it;
 * - `useBottomSpace`: that or the system's inset, for content shown both inside and outside the tabs.
 */
export const TabDockContext = createContext(0);

/** Wraps what lies over the tab bar: nothing in it keeps clear of the dock. */
export function CoversTabBar({ children }: { children: ReactNode }) {
  return <TabDockContext value={0}>{children}</TabDockContext>;
}

export function useDockSpace(): number {
  const dockHeight = use(TabDockContext);
  const isHidingFog = useIsFocused() && dockHeight > 0;

  useEffect(() => (isHidingFog ? hideTabFog() : undefined), [isHidingFog]);

  return Math.max(useSafeAreaInsets().bottom, dockHeight);
}
