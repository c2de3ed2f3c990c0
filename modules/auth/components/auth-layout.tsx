/*
 * Wraps the signed-out navigation stack in a forced dark theme and reveals the app once the
 * stack's container has been laid out.
 */
import { Stack } from 'expo-router/stack';
import { StyleSheet, View } from 'react-native';

import { revealApp } from '@/modules/launch/lib/launch-signals';
import { ForcedColorMode, usePalette } from '@/shared/theme/appearance';
import { SCREEN_TRANSITION } from '@/shared/theme/motion';

/** The signed-out pages: always dark, whatever mode the user chose. */
export function AuthLayout() {
  return (
    <ForcedColorMode mode="dark">
      <AuthStack />
    </ForcedColorMode>
  );
}

/**
 * Kept apart from AuthLayout so that usePalette runs inside ForcedColorMode and the canvas colour
 * follows the forced mode, not the user's.
 */
function AuthStack() {
  const palette = usePalette();

  return (
    <View style={styles.tree} onLayout={revealApp}>
      <Stack
        screenOptions={{
          headerShown: false,
          animation: SCREEN_TRANSITION,
          contentStyle: { backgroundColor: palette.authCanvas },
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ tree: { flex: 1 } });
