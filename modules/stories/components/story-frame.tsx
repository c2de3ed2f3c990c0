import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { ForcedColorMode } from '@/shared/theme/appearance';
import { STORY_COLORS } from '@/shared/theme/mode-colors';
import { BlurTargetScreen } from '@/shared/ui/blur-target';

/** The black screen of every viewer. Without stories yet, it shows that they load. */
export const StoryFrame = ({ children }: { children: ReactNode }) => (
  <ForcedColorMode mode="dark">
    <StatusBar style="light" />
    <BlurTargetScreen style={styles.screen}>{children ?? <StorySpinner />}</BlurTargetScreen>
  </ForcedColorMode>
);

export const StorySpinner = () => (
  <ActivityIndicator color={STORY_COLORS.fill} style={styles.spinner} />
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: STORY_COLORS.ground },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
