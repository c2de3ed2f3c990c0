import { Stack } from 'expo-router/stack';
import { StatusBar } from 'expo-status-bar';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { useDirectRealtime } from '@/modules/messenger/lib/use-direct-realtime';
import { useSupportRealtime } from '@/modules/messenger/lib/use-support-realtime';
import { FocusLayer } from '@/modules/navigation/components/focus-layer';
import { ScreenWithBackground } from '@/modules/navigation/components/screen-with-background';
import { useRealtimeConnection } from '@/modules/navigation/lib/use-realtime-connection';
import { usePlayerEvents } from '@/modules/player/lib/use-player-events';
import { usePushNotifications } from '@/modules/push/lib/use-push-notifications';
import { useAppearance } from '@/shared/theme/appearance';
import { PLAYER_TRANSITION, SCREEN_TRANSITION, STORY_TRANSITION } from '@/shared/theme/motion';

/** The signed-in app: the services that live as long as a user is signed in, and what opens over the tabs. */
export function AppLayout() {
  const { mode } = useAppearance();
  const { isBlocked } = useCommunityAccess();
  useRealtimeConnection();
  useSupportRealtime();
  useDirectRealtime();
  usePlayerEvents();
  usePushNotifications();

  return (
    <>
      <StatusBar style={mode === 'light' ? 'dark' : 'light'} />
      <Stack
        screenOptions={{ headerShown: false, animation: SCREEN_TRANSITION }}
        screenLayout={({ route, navigation, children }) =>
          route.name === '(tabs)' ? (
            <ScreenWithBackground>{children}</ScreenWithBackground>
          ) : (
            <FocusLayer navigation={navigation}>
              <ScreenWithBackground>{children}</ScreenWithBackground>
            </FocusLayer>
          )
        }
      >
        <Stack.Screen name="(tabs)" />
        <Stack.Screen name="player" options={{ animation: PLAYER_TRANSITION }} />
        <Stack.Screen name="stories/[storyId]" options={{ animation: STORY_TRANSITION }} />
        <Stack.Screen name="messenger/support/[chatId]" />
        <Stack.Screen name="release-editor/new" />
        <Stack.Screen name="release-editor/[id]" />
        <Stack.Screen name="links/new" />
        <Stack.Screen name="links/[linkId]/edit" />
        <Stack.Protected guard={!isBlocked}>
          <Stack.Screen name="user-stories/[authorId]" options={{ animation: STORY_TRANSITION }} />
          <Stack.Screen name="user-stories/new" />
          <Stack.Screen name="posts/new" />
          <Stack.Screen name="posts/scheduled" />
          <Stack.Screen name="messenger/direct/[conversationId]" />
          <Stack.Screen name="messenger/forum/[forumId]" />
        </Stack.Protected>
      </Stack>
    </>
  );
}
