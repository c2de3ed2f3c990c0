import * as Notifications from 'expo-notifications';

import { useOpenThreadStore } from '@/modules/push/lib/open-thread';
import { readThreadKey } from '@/modules/push/lib/thread-notifications';

/** What arrives while the app is in the foreground is shown, unless its conversation is on screen. */
export function configurePushPresentation(): void {
  Notifications.setNotificationHandler({
    handleNotification: async (notification) => {
      const threadKey = readThreadKey(notification);
      const isShown = threadKey === null || threadKey !== useOpenThreadStore.getState().threadKey;
      return {
        shouldShowBanner: isShown,
        shouldShowList: isShown,
        shouldPlaySound: isShown,
        shouldSetBadge: false,
      };
    },
  });
}
