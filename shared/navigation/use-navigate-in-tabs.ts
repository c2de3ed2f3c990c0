/*
 * Turns a target such as "/releases" into the tab name "(releases)" and, where the tab navigator
 * knows that name, jumps there and takes the tab's stack back to its root; other targets go to the
 * router.
 */
import { type Href, useNavigationContainerRef, useRouter } from 'expo-router';
import { StackActions, TabActions } from 'expo-router/react-navigation';

import { findTabsState } from '@/shared/navigation/tabs-state';

/** Opens a target inside the tabs. The path of a tab always shows that tab's root screen. */
export function useNavigateInTabs(): (target: Href) => void {
  const router = useRouter();
  const container = useNavigationContainerRef();

  return (target) => {
    const tabs = findTabsState(container.getRootState());
    const tabName = typeof target === 'string' ? `(${target.slice(1)})` : null;
    if (!tabName || !tabs?.key || !tabs.routeNames?.includes(tabName)) {
      router.navigate(target);
      return;
    }
    // Read before the jump. A tab without a stack state, or at index 0, needs no pop.
    const tabStack = tabs.routes?.find((route) => route.name === tabName)?.state;
    container.dispatch({ ...TabActions.jumpTo(tabName), target: tabs.key });
    if (tabStack?.key && (tabStack.index ?? 0) > 0) {
      container.dispatch({ ...StackActions.popToTop(), target: tabStack.key });
    }
  };
}
