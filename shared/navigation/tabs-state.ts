import type { NavigationState } from 'expo-router/react-navigation';

type State = NavigationState | Partial<NavigationState>;

/** The stack that holds the tabs and, from the lowest to the one in front, the screens over them. */
export function findLayers(state: State | undefined): State | undefined {
  if (state?.routes?.some(({ name }) => name === '(tabs)')) return state;
  for (const route of state?.routes ?? []) {
    const found = findLayers(route.state as State | undefined);
    if (found) return found;
  }
  return undefined;
}

/** The state of the tab navigator within that of the whole app. */
export const findTabsState = (state: State | undefined): State | undefined =>
  findLayers(state)?.routes?.find(({ name }) => name === '(tabs)')?.state as State | undefined;

/** The tabs in which more than their first screen is open. */
export const listBusyTabs = (state: State | undefined): string[] =>
  (findTabsState(state)?.routes ?? [])
    .filter((tab) => (tab.state?.index ?? 0) > 0)
    .map(({ name }) => name);
