import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { LaunchScene } from '@/modules/launch/components/launch-scene';
import { finishLaunch, getIsLaunchShown } from '@/modules/launch/lib/launch-signals';

/**
 * Plays the intro while the app is built in front of it, invisible, and fades the app in over the
 * scene. It comes once in the life of the process, however often Android builds the window anew.
 */
export function LaunchCurtain({ children }: { children: ReactNode }) {
  const [isFinished, setIsFinished] = useState(getIsLaunchShown);
  const fade = useSharedValue(isFinished ? 1 : 0);
  const appStyle = useAnimatedStyle(() => ({ opacity: fade.get() }));

  useEffect(() => {
    if (isFinished) finishLaunch();
  }, [isFinished]);

  return (
    <View style={styles.fill}>
      {!isFinished && <LaunchScene fade={fade} onFinish={() => setIsFinished(true)} />}
      <Animated.View
        style={[styles.fill, appStyle]}
        renderToHardwareTextureAndroid={!isFinished}
        needsOffscreenAlphaCompositing={!isFinished}
      >
        {children}
      </Animated.View>
      {/* Nobody presses what can't be seen yet. */}
      {!isFinished && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
