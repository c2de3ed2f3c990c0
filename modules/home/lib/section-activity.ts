import { useScrollToTop } from 'expo-router/react-navigation';
import { createContext, use, useEffect, useEffectEvent, useRef } from 'react';

/** Whether the section of the home screen around a view is the one on show. */
export const SectionActivityContext = createContext(true);

export const useIsSectionActive = (): boolean => use(SectionActivityContext);

/** Runs each time the section comes back, not when it is first shown. */
export function useSectionReturn(action: () => void): void {
  const isActive = useIsSectionActive();
  const wasActive = useRef(isActive);
  const run = useEffectEvent(action);

  useEffect(() => {
    if (isActive && !wasActive.current) run();
    wasActive.current = isActive;
  }, [isActive]);
}

/** What a second press of the current tab scrolls to the top: the section on show alone. */
export function useSectionScrollToTop(action: () => void): void {
  const isActive = useIsSectionActive();
  const target = useRef({ scrollToTop: () => undefined as void });
  useEffect(() => {
    target.current.scrollToTop = isActive ? action : () => undefined;
  });
  useScrollToTop(target);
}
