import type { ReactNode, Ref, RefObject } from 'react';
import type { ScrollViewInstance, ScrollViewProps } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';
import Animated from 'react-native-reanimated';

import { SPACE } from '@/shared/theme/tokens';
import { useBottomInset } from '@/shared/ui/bottom-inset';
import { useHeaderInset } from '@/shared/ui/header-inset';
import { PullRefreshControl } from '@/shared/ui/pull-refresh-control';

type ScrollPageProps = {
  children: ReactNode;
  /** The indicator turns until the returned promise settles. Left out: the page can't be pulled. */
  onRefresh?: () => unknown;
  /** For a page with fields: how far the focused one keeps away from the keyboard. */
  keyboardGap?: number;
  gutter?: number;
  /** Between its blocks. */
  gap?: number;
  topSpace?: number;
  endSpace?: number;
  scroller?: RefObject<ScrollViewInstance | null>;
} & Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'>;

/** The page of a screen that isn't a list. Its end can be scrolled above the tab bar. */
export function ScrollPage({
  children,
  onRefresh,
  keyboardGap,
  gutter = 0,
  gap = 0,
  topSpace = SPACE.lg,
  endSpace = SPACE.xxl,
  scroller,
  ...scrollProps
}: ScrollPageProps) {
  const headerInset = useHeaderInset();
  const bottomInset = useBottomInset();
  const props: ScrollViewProps = {
    ...scrollProps,
    refreshControl: onRefresh && <PullRefreshControl onRefresh={onRefresh} />,
    contentContainerStyle: {
      flexGrow: 1,
      gap,
      paddingTop: headerInset + topSpace,
      paddingBottom: bottomInset + endSpace,
      paddingHorizontal: gutter,
    },
  };

  if (keyboardGap === undefined) {
    return (
      <Animated.ScrollView ref={scroller} {...props}>
        {children}
      </Animated.ScrollView>
    );
  }
  return (
    <KeyboardAwareScrollView
      ref={scroller as Ref<KeyboardAwareScrollViewRef>}
      {...props}
      bottomOffset={keyboardGap}
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </KeyboardAwareScrollView>
  );
}
