import { useIsFocused } from 'expo-router';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { ForcedColorMode } from '@/shared/theme/appearance';
import { STORY_COLORS } from '@/shared/theme/mode-colors';
import { BlurTargetScreen } from '@/shared/ui/blur-target';
import { SystemBars } from '@/shared/ui/system-bars';

/** The black screen of every viewer. Without stories yet, it shows that they load. */
export function StoryFrame({ children }: { children: ReactNode }) {
  // What opens over it has other colours.
  const isFocused = useIsFocused();
  return (
    <ForcedColorMode mode="dark">
      {isFocused ? <SystemBars mode="dark" /> : null}
      <BlurTargetScreen style={styles.screen}>{children ?? <StorySpinner />}</BlurTargetScreen>
    </ForcedColorMode>
  );
}

export const StorySpinner = () => (
  <ActivityIndicator color={STORY_COLORS.fill} style={styles.spinner} />
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: STORY_COLORS.ground },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
