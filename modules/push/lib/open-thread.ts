import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { AppState } from 'react-native';
import { create } from 'zustand';

import type { ThreadKey } from '@/modules/push/lib/push-message';
import { dismissThreadNotifications } from '@/modules/push/lib/thread-notifications';

/** The conversation on screen: its notifications are not shown. */
export const useOpenThreadStore = create<{ threadKey: ThreadKey | null }>(() => ({
  threadKey: null,
}));

function openThread(threadKey: ThreadKey): () => void {
  useOpenThreadStore.setState({ threadKey });
  const tidyTray = () => {
    dismissThreadNotifications(threadKey).catch(() => undefined);
  };
  tidyTray();
  // What came while the app was in the background was shown without being asked.
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') tidyTray();
  });
  return () => {
    subscription.remove();
    // The next chat may have gained focus before this one lost it.
    if (useOpenThreadStore.getState().threadKey === threadKey) {
      useOpenThreadStore.setState({ threadKey: null });
    }
  };
}

/** Called by every chat screen, with an empty key while its conversation isn't known. */
export function useOpenThread(threadKey: ThreadKey): void {
  // Each new function counts as a new focus.
  useFocusEffect(useCallback(() => (threadKey ? openThread(threadKey) : undefined), [threadKey]));
}
