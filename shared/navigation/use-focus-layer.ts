import type { Href } from 'expo-router';
import { createContext, use } from 'react';

import { useNavigateInTabs } from '@/shared/navigation/use-navigate-in-tabs';

/** The opener of the nearest screen over the tabs, or null inside the tabs. */
export const FocusLayerContext = createContext<((target: Href) => void) | null>(null);

export const useIsFocusLayer = (): boolean => use(FocusLayerContext) !== null;

/** Opens a section of the cabinet inside the tabs, closing whatever lies over them first. */
export function useOpenInTab(): (target: Href) => void {
  const openFromLayer = use(FocusLayerContext);
  const openInTabs = useNavigateInTabs();
  return openFromLayer ?? openInTabs;
}
