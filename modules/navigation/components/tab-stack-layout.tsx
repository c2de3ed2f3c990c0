import { useRoute } from 'expo-router';
import { Stack } from 'expo-router/stack';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { ScreenWithBackground } from '@/modules/navigation/components/screen-with-background';
import { SCREEN_TRANSITION } from '@/shared/theme/motion';

/** The stack of one tab. */
export function TabStackLayout() {
  const { isBlocked } = useCommunityAccess();
  const tab = useRoute().name;

  return (
    <Stack
      screenOptions={{ headerShown: false, animation: SCREEN_TRANSITION }}
      screenLayout={({ children }) => <ScreenWithBackground>{children}</ScreenWithBackground>}
    >
      {/* Screens listed here come before all others, and the first of them is the tab's root. */}
      <Stack.Screen name={`${tab.slice(1, -1)}/index`} />
      <Stack.Protected guard={!isBlocked}>
        <Stack.Screen name="profiles/[slug]" />
        <Stack.Screen name="settings/public-profile" />
      </Stack.Protected>
    </Stack>
  );
}
