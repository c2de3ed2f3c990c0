/*
 * Starts the app when the module loads, then lets the session status decide what the window holds.
 * While the session is being restored it draws nothing; afterwards the providers wrap one stack
 * whose guards open either the signed-in or the signed-out group. The session services sit beside
 * that stack, so they last as long as the sign-in and not as long as a screen.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { DefaultTheme, ThemeProvider } from 'expo-router';
import { Stack } from 'expo-router/stack';
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';

import { LaunchCurtain } from '@/modules/launch/components/launch-curtain';
import { revealApp } from '@/modules/launch/lib/launch-signals';
import { startApp } from '@/modules/launch/lib/start-app';
import { LinkOpener } from '@/modules/navigation/components/link-opener';
import { SessionServices } from '@/modules/navigation/components/session-services';
import { useSessionLifecycle } from '@/modules/session/lib/use-session-lifecycle';
import { useSessionStore } from '@/modules/session/lib/use-session-store';
import { queryClient } from '@/shared/api/query-client';
import { usePalette } from '@/shared/theme/appearance';
import { SECTION_SWAP_TRANSITION } from '@/shared/theme/motion';
import { pressGuard } from '@/shared/ui/press-guard';
import { SystemBars } from '@/shared/ui/system-bars';

/** When the app counts as ready even though no screen has been laid out. */
const REVEAL_LIMIT_MS = 2500;

// Runs once, on import, and so before the first render of the layout.
startApp();

export function RootLayout() {
  useSessionLifecycle();
  const palette = usePalette();
  const status = useSessionStore((state) => state.status);
  const isRestoring = status === 'restoring';
  const isSignedIn = status === 'signed-in';

  // The countdown begins when restoring ends, not at launch: a restore of 4 s puts the limit at
  // 6.5 s. A screen's first layout may call revealApp sooner, and this timer is not cancelled by
  // that, so revealApp has to bear repeated calls.
  useEffect(() => {
    if (isRestoring) return undefined;
    const timer = setTimeout(revealApp, REVEAL_LIMIT_MS);
    return () => clearTimeout(timer);
  }, [isRestoring]);

  // Stays below the hooks, whose order must not change between renders. Without this return a
  // session still being restored would count as signed out, and the guards would send the user to
  // the sign-in.
  if (isRestoring) return null;

  // On the phone it lies behind all screens, and shines through while they fade.
  const colors = { ...DefaultTheme.colors, background: palette.canvas };

  // The two session guards are opposites, so exactly one group is open at a time, and a change of
  // status redirects out of the other. The guard on the primitives page is constantly false, which
  // keeps that page closed.
  return (
    <QueryClientProvider client={queryClient}>
      <GestureHandlerRootView {...pressGuard}>
        <KeyboardProvider>
          <SystemBars mode="dark" />
          {isSignedIn && <SessionServices />}
          <LinkOpener />
          <LaunchCurtain>
            <ThemeProvider value={{ ...DefaultTheme, colors }}>
              <Stack
                screenOptions={{
                  headerShown: false,
                  animation: SECTION_SWAP_TRANSITION,
                  contentStyle: { backgroundColor: palette.canvas },
                }}
              >
                <Stack.Screen name="index" />
                <Stack.Protected guard={isSignedIn} redirectTo="/sign-in">
                  <Stack.Screen name="(app)" />
                </Stack.Protected>
                <Stack.Protected guard={!isSignedIn} redirectTo="/home">
                  <Stack.Screen name="(auth)" />
                </Stack.Protected>
                <Stack.Protected guard={false}>
                  <Stack.Screen name="dev/primitives" />
                </Stack.Protected>
              </Stack>
            </ThemeProvider>
          </LaunchCurtain>
        </KeyboardProvider>
      </GestureHandlerRootView>
    </QueryClientProvider>
  );
}
