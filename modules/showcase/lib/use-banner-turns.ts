import { useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { useIsSectionActive } from '@/modules/home/lib/section-activity';

/** How long each banner is shown, from the moment it has come to rest. */
export const BANNER_MS = 5000;

type BannerTurnsOptions = {
  count: number;
  /** Of one page of the pager. */
  width: number;
};

/** Shows the banners one after another while they are looked at and nobody touches them. */
export function useBannerTurns({ count, width }: BannerTurnsOptions) {
  const pager = useRef<ScrollViewInstance>(null);
  const [activeIndex, setActiveIndex] = useState(0);
  const [isDragged, setIsDragged] = useState(false);
  const isFocused = useIsFocused();
  const isSectionActive = useIsSectionActive();
  const isReducedMotion = useReducedMotion();
  const isRunning = count > 1 && isFocused && isSectionActive && !isDragged && !isReducedMotion;

  // The last ones may be gone after a refresh.
  if (activeIndex >= count) setActiveIndex(count - 1);

  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setTimeout(() => {
      const next = (activeIndex + 1) % count;
      pager.current?.scrollTo({ x: next * width, animated: true });
      setActiveIndex(next);
    }, BANNER_MS);
    return () => clearTimeout(timer);
  }, [isRunning, activeIndex, count, width]);

  return {
    activeIndex,
    isRunning,
    pagerProps: {
      ref: pager,
      onScrollBeginDrag: () => setIsDragged(true),
      onMomentumScrollEnd: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const settled = Math.round(nativeEvent.contentOffset.x / width);
        setActiveIndex(Math.min(settled, count - 1));
        setIsDragged(false);
      },
      onContentSizeChange: () =>
        pager.current?.scrollTo({ x: activeIndex * width, animated: false }),
    },
  };
}
