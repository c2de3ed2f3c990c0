import { useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';

import { queryClient } from '@/shared/api/query-client';
import { usePalette } from '@/shared/theme/appearance';
import { GestureRefreshControl } from '@/shared/ui/gesture-refresh-control';
import { useHeaderInset } from '@/shared/ui/header-inset';

type PullRefreshControlProps = {
  /** The spinner turns until the returned promise settles. */
  onRefresh: () => unknown;
  /** For the scroll views of the gesture system. */
  isGestureAware?: boolean;
} & Omit<RefreshControlProps, 'refreshing' | 'onRefresh'>;

export function PullRefreshControl({
  onRefresh,
  isGestureAware = false,
  ...props
}: PullRefreshControlProps) {
  const palette = usePalette();
  const headerInset = useHeaderInset();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const Control = isGestureAware ? GestureRefreshControl : RefreshControl;

  const refresh = async () => {
    setIsRefreshing(true);
    // A first load that nobody answers would keep the new one waiting.
    void queryClient.invalidateQueries({
      type: 'active',
      predicate: ({ state }) => state.data === undefined,
    });
    try {
      await onRefresh();
    } catch {
      // The screen shows the failure of its own query.
    }
    setIsRefreshing(false);
  };

  return (
    <Control
      progressViewOffset={headerInset}
      {...props}
      refreshing={isRefreshing}
      onRefresh={refresh}
      colors={[palette.accent]}
      progressBackgroundColor={palette.overlaySurface}
    />
  );
}
