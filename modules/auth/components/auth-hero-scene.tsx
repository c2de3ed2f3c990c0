/*
 * Draws the backdrop of the signed-out hero at a size its parent gives: a still poster under
 * reduced motion, otherwise the video. Playback waits for two signals at once, the screen being
 * watched and the app being ready, and the first drawn frame is reported to the launch clock.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import poster from '@/assets/images/auth-hero-poster.jpg';
import { AuthHeroVideo } from '@/modules/auth/components/auth-hero-video';
import { markSignInHeroDrawn } from '@/modules/launch/lib/hero-clock';
import { getIsAppReady, subscribeToAppReady } from '@/modules/launch/lib/launch-signals';
import { useOneShotSignal } from '@/shared/lib/one-shot-signal';
import { useIsScreenWatched } from '@/shared/navigation/use-is-screen-watched';

type AuthHeroSceneProps = {
  width: number;
  height: number;
};

export function AuthHeroScene({ width, height }: AuthHeroSceneProps) {
  const isReducedMotion = useReducedMotion();
  const isWatched = useIsScreenWatched();
  const isAppReady = useOneShotSignal(subscribeToAppReady, getIsAppReady);

  return (
    <View aria-hidden style={[styles.scene, { width, height }]}>
      {isReducedMotion ? (
        <Image source={poster} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <AuthHeroVideo
          width={width}
          height={height}
          canPlay={isWatched && isAppReady}
          onDrawn={markSignInHeroDrawn}
        />
      )}
    </View>
  );
}

/**
 * Taken out of layout and closed to touches, so page content lies over it and keeps its own
 * presses.
 */
const styles = StyleSheet.create({
  scene: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
