/*
 * Lays out the signed-in stack with the tabs as its base screen. The tabs get only a background,
 * while the other screens are also wrapped in a focus layer, which lets them close down to the
 * tabs before a section opens there. Players and stories override the common transition with their
 * own.
 */
import { Stack } from 'expo-router/stack';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { FocusLayer } from '@/modules/navigation/components/focus-layer';
import { PhoneLook } from '@/modules/navigation/components/phone-look';
import { ScreenWithBackground } from '@/modules/navigation/components/screen-with-background';
import { PLAYER_TRANSITION, SCREEN_TRANSITION, STORY_TRANSITION } from '@/shared/theme/motion';

/** The signed-in app: the tabs, and what opens over them. */
export function AppLayout() {
  // Turning true while the app runs also removes guarded screens that are already open from the
  // stack's history.
  const { isBlocked } = useCommunityAccess();

  // Support chats, the release editor and links stay outside the guard, so a blocked user can
  // still reach them. A new screen that belongs to the community has to go inside it.
  return (
    <>
      <PhoneLook />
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
        <Stack.Screen name="(top)/player" options={{ animation: PLAYER_TRANSITION }} />
        <Stack.Screen name="(top)/stories/[storyId]" options={{ animation: STORY_TRANSITION }} />
        <Stack.Screen name="(top)/messenger/support/[chatId]" />
        <Stack.Screen name="(top)/release-editor/new" />
        <Stack.Screen name="(top)/release-editor/[id]" />
        <Stack.Screen name="(top)/links/new" />
        <Stack.Screen name="(top)/links/[linkId]/edit" />
        <Stack.Protected guard={!isBlocked}>
          <Stack.Screen
            name="(top)/user-stories/[authorId]"
            options={{ animation: STORY_TRANSITION }}
          />
          <Stack.Screen name="(top)/user-stories/new" />
          <Stack.Screen name="(top)/posts/new" />
          <Stack.Screen name="(top)/posts/scheduled" />
          <Stack.Screen name="(top)/messenger/direct/[conversationId]" />
          <Stack.Screen name="(top)/messenger/forum/[forumId]" />
          <Stack.Screen name="(top)/profiles/[slug]" />
          <Stack.Screen name="(top)/settings/public-profile" />
        </Stack.Protected>
      </Stack>
    </>
  );
}
