import { useDirectRealtime } from '@/modules/messenger/lib/use-direct-realtime';
import { useForumRealtime } from '@/modules/messenger/lib/use-forum-realtime';
import { useSupportRealtime } from '@/modules/messenger/lib/use-support-realtime';
import { useRealtimeConnection } from '@/modules/navigation/lib/use-realtime-connection';
import { usePlayerEvents } from '@/modules/player/lib/use-player-events';
import { usePushNotifications } from '@/modules/push/lib/use-push-notifications';

/** What serves the whole app for as long as a user is signed in, whatever screens come and go. */
export function SessionServices() {
  useRealtimeConnection();
  useSupportRealtime();
  useDirectRealtime();
  useForumRealtime();
  usePlayerEvents();
  usePushNotifications();
  return null;
}
