import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { revealApp } from '@/modules/launch/lib/launch-signals';
import { BlurTargetScreen } from '@/shared/ui/blur-target';
import { ContentBackground } from '@/shared/ui/content-background';

/** What every signed-in screen stands on; its first layout declares the app ready to be shown. */
export function ScreenWithBackground({ children }: { children: ReactNode }) {
  return (
    <View style={styles.fill} onLayout={revealApp}>
      <BlurTargetScreen style={styles.fill}>
        <ContentBackground />
        {children}
      </BlurTargetScreen>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
