/*
 * Draws the tabs and shares the measured height of their bar with the screens inside. The bar
 * reports its height, which is kept in state here and handed down through two contexts. Focusing a
 * tab also records its name in the active tab store.
 */
import { Tabs } from 'expo-router/js-tabs';
import { useState } from 'react';

import { useDirectUnreadCount } from '@/modules/messenger/lib/direct-queries';
import { useSupportUnreadTotal } from '@/modules/messenger/lib/support-queries';
import { TabBar } from '@/modules/navigation/components/tab-bar';
import { TAB_BAR_FADE_ROOM } from '@/modules/navigation/lib/tab-geometry';
import { PushPermissionPrompt } from '@/modules/push/components/push-permission-prompt';
import { formatBadgeCount } from '@/shared/lib/format-badge-count';
import { TAB_ROUTES } from '@/shared/navigation/tab-routes';
import { useActiveTabStore } from '@/shared/navigation/use-active-tab-store';
import { BottomInsetContext } from '@/shared/ui/bottom-inset';
import { TabDockContext } from '@/shared/ui/tab-dock';

export function AppTabs() {
  // Zero until the bar has reported its height; the dock value is clamped, so it starts at 0
  // instead of below it.
  const [dockHeight, setDockHeight] = useState(0);
  // One badge on the messenger tab covers both kinds of chat: 2 support and 3 direct give 5, and a
  // total of 0 gives no badge.
  const unreadTotal = useSupportUnreadTotal() + useDirectUnreadCount();
  const setTab = useActiveTabStore((state) => state.setTab);

  return (
    <BottomInsetContext value={dockHeight}>
      <TabDockContext value={Math.max(0, dockHeight - TAB_BAR_FADE_ROOM)}>
        <Tabs
          backBehavior="firstRoute"
          screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: 'transparent' } }}
          screenListeners={({ route }) => ({ focus: () => setTab(route.name) })}
          tabBar={(props) => <TabBar {...props} onHeightChange={setDockHeight} />}
        >
          {TAB_ROUTES.map(({ name, title }) => (
            <Tabs.Screen
              key={name}
              name={name}
              options={{
                title,
                tabBarBadge:
                  name === '(messenger)' && unreadTotal > 0
                    ? formatBadgeCount(unreadTotal)
                    : undefined,
              }}
            />
          ))}
        </Tabs>
      </TabDockContext>
      <PushPermissionPrompt />
    </BottomInsetContext>
  );
}
