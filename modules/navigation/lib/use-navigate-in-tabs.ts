/*
 * Switches to a tab by sending actions to its navigators, and leaves any other target to the
 * router.
 */
import { type Href, useNavigationContainerRef, useRouter } from 'expo-router';
import { type NavigationState, StackActions, TabActions } from 'expo-router/react-navigation';

type State = NavigationState | Partial<NavigationState>;

function findTabsState(state: State | undefined): State | undefined {
  for (const route of state?.routes ?? []) {
    const nested = route.state as State | undefined;
    const found = route.name === '(tabs)' ? nested : findTabsState(nested);
    if (found) return found;
  }
  return undefined;
}

/** Opens a target inside the tabs. The path of a tab always shows that tab's root screen. */
export function useNavigateInTabs(): (target: Href) => void {
  const router = useRouter();
  const container = useNavigationContainerRef();

  return (target) => {
    const tabs = findTabsState(container.getRootState());
    // "/releases" gives "(releases)", a possible tab; "/releases/5" gives "(releases/5)", which
    // names none, so the router takes it.
    const tabName = typeof target === 'string' ? `(${target.slice(1)})` : null;
    if (!tabName || !tabs?.key || !tabs.routeNames?.includes(tabName)) {
      router.navigate(target);
      return;
    }
    const tabStack = tabs.routes?.find((route) => route.name === tabName)?.state;
    // The key of the tab navigator directs the jump to it, whichever navigator has the focus.
    container.dispatch({ ...TabActions.jumpTo(tabName), target: tabs.key });
    // At index 0 the root screen shows already, so there is nothing to pop.
    if (tabStack?.key && (tabStack.index ?? 0) > 0) {
      container.dispatch({ ...StackActions.popToTop(), target: tabStack.key });
    }
  };
}
