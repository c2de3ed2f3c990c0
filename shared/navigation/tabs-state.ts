import type { NavigationState } from 'expo-router/react-navigation';

type State = NavigationState | Partial<NavigationState>;

/** The state of the tab navigator within that of the whole app. */
export function findTabsState(state: State | undefined): State | undefined {
  for (const route of state?.routes ?? []) {
    const nested = route.state as State | undefined;
    const found = route.name === '(tabs)' ? nested : findTabsState(nested);
    if (found) return found;
  }
  return undefined;
}

/** The tabs in which more than their first screen is open. */
export const listBusyTabs = (state: State | undefined): string[] =>
  (findTabsState(state)?.routes ?? [])
    .filter((tab) => (tab.state?.index ?? 0) > 0)
    .map(({ name }) => name);
