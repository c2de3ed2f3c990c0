import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  Easing,
  ReduceMotion,
  type SharedValue,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { LaunchMicScene } from '@/modules/launch/components/launch-mic-scene';
import {
  getIsSignInHeroDrawn,
  skipHeroIntro,
  subscribeToSignInHeroDrawn,
} from '@/modules/launch/lib/hero-clock';
import { getIsAppReady, subscribeToAppReady } from '@/modules/launch/lib/launch-signals';
import { hideSplashScreen } from '@/modules/launch/lib/splash-screen';
import { useSessionStore } from '@/modules/session/lib/use-session-store';
import { useOneShotSignal } from '@/shared/lib/one-shot-signal';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';
import { usePalette } from '@/shared/theme/appearance';
import { GrainOverlay } from '@/shared/ui/grain-overlay';

/** The longest wait for the intro, whatever its video does. */
const INTRO_LIMIT_MS = 7000;
/** The longest wait for the sign-in hero's first frame, once the app is ready. */
const HERO_LIMIT_MS = 2000;
/** How long the scene glides into the place of the sign-in hero. */
const GLIDE_MS = 700;

const REVEAL = {
  reducedMotion: { delayMs: 0, fadeMs: 250 },
  signedIn: { delayMs: 0, fadeMs: 600 },
  signedOut: { delayMs: 550, fadeMs: 450 },
};

const animate = (target: number, duration: number, onEnd?: () => void) =>
  withTiming(
    target,
    // The short fade is what reduced motion asks for; it must not be skipped as well.
    { duration, easing: Easing.inOut(Easing.quad), reduceMotion: ReduceMotion.Never },
    (isComplete) => {
      'worklet';
      if (isComplete && onEnd) scheduleOnRN(onEnd);
    },
  );

type LaunchSceneProps = {
  /** The opacity of the app, which lies in front of the scene. */
  fade: SharedValue<number>;
  onFinish: () => void;
};

export function LaunchScene({ fade, onFinish }: LaunchSceneProps) {
  const palette = usePalette();
  const { width, height } = useWindowDimensions();
  const isReducedMotion = useReducedMotion();
  const isSignedIn = useSessionStore((state) => state.status === 'signed-in');
  const isAppReady = useOneShotSignal(subscribeToAppReady, getIsAppReady);
  const isHeroDrawn = useOneShotSignal(subscribeToSignInHeroDrawn, getIsSignInHeroDrawn);
  const [hasIntroEnded, setHasIntroEnded] = useState(false);
  const isIntroOverdue = useDelayedFlag(true, INTRO_LIMIT_MS);
  const isHeroOverdue = useDelayedFlag(isAppReady, HERO_LIMIT_MS);
  useState(skipHeroIntro);
  /** 1 is the pose of the splash, 0 that of the sign-in hero. */
  const splash = useSharedValue(isReducedMotion && !isSignedIn ? 0 : 1);

  const isReady =
    isAppReady &&
    (isReducedMotion ||
      ((hasIntroEnded || isIntroOverdue) && (isSignedIn || isHeroDrawn || isHeroOverdue)));

  useEffect(() => {
    if (!isReady) return;
    const { delayMs, fadeMs } = isReducedMotion
      ? REVEAL.reducedMotion
      : isSignedIn
        ? REVEAL.signedIn
        : REVEAL.signedOut;
    fade.set(withDelay(delayMs, animate(1, fadeMs, onFinish), ReduceMotion.Never));
    if (!isSignedIn) splash.set(isReducedMotion ? 0 : animate(0, GLIDE_MS));
    // The reveal starts once, with the status of that moment.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isReady]);

  return (
    <View
      style={[StyleSheet.absoluteFill, styles.curtain, { backgroundColor: palette.launchCanvas }]}
      onLayout={hideSplashScreen}
    >
      <LaunchMicScene
        width={width}
        height={height}
        isStill={isReducedMotion}
        splash={splash}
        onIntroEnding={() => setHasIntroEnded(true)}
      />
      <GrainOverlay />
    </View>
  );
}

const styles = StyleSheet.create({
  curtain: { pointerEvents: 'none', overflow: 'hidden' },
});
