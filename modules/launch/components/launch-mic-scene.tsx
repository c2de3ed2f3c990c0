/*
 * Draws the launch picture, as a video or as a still, and moves it between two poses. The splash
 * value, owned by the caller, blends them: 1 is the enlarged pose of the splash, 0 the place of
 * the sign-in hero. The video reports its approaching end through a callback, which also fires
 * when it fails, so that the caller can go on.
 */
import { useEventListener } from 'expo';
import { Image } from 'expo-image';
import { useVideoPlayer, VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import endPicture from '@/assets/images/launch-intro-end.jpg';
import introVideo from '@/assets/videos/launch-intro.mp4';
import { getHeroTop, HERO_ASPECT_RATIO } from '@/modules/launch/lib/hero-clock';
import { signInHeroTop } from '@/modules/launch/lib/sign-in-hero-top';
import { prepareSilentPlayer } from '@/shared/lib/silent-player';

const SPLASH_SCALE = 1.2;
/** Where the middle of the splash lies, as a share of the window's height. */
const SPLASH_CENTER = 0.47;
/** How far the scene's anchor lies below its own middle, as a share of its height. */
const ANCHOR_OFFSET = 0.05;
/**
 * The intro counts as ending this long before its last frame: a clip of 5 s reports from 4.4 s on.
 */
const ENDING_S = 0.6;
const TIME_REPORT_S = 0.05;

type LaunchMicSceneProps = {
  width: number;
  height: number;
  isStill: boolean;
  splash: SharedValue<number>;
  onIntroEnding: () => void;
};

/** The scene lies exactly where the sign-in hero is drawn, and is moved and enlarged for the splash. */
export function LaunchMicScene({
  width,
  height,
  isStill,
  splash,
  onIntroEnding,
}: LaunchMicSceneProps) {
  const heroHeight = width / HERO_ASPECT_RATIO;
  const top = getHeroTop(width);
  // Scaling is about the middle, so the anchor's offset grows with it and is subtracted at full
  // scale. For a window of 432 by 900 the hero is 532 high with its top at -8.5: 423 - 257.5 -
  // 31.9 gives a shift of about 133.6.
  const splashShift =
    SPLASH_CENTER * height - (top + heroHeight / 2) - SPLASH_SCALE * heroHeight * ANCHOR_OFFSET;

  // The translation stands before the scale, so its distance isn't enlarged. Halfway, at 0.5, half
  // of each shift applies and the scale is 1.1.
  const poseStyle = useAnimatedStyle(() => {
    const heroTop = signInHeroTop.get();
    // Until the sign-in page has reported its place, the usual top is assumed and the shift is 0.
    const heroShift = (heroTop ?? top) - top;
    return {
      // Unseen rather than in the wrong place.
      opacity: splash.get() === 0 && heroTop === null ? 0 : 1,
      transform: [
        { translateY: splashShift * splash.get() + heroShift * (1 - splash.get()) },
        { scale: 1 + (SPLASH_SCALE - 1) * splash.get() },
      ],
    };
  });

  return (
    <Animated.View style={[styles.scene, { top, width, height: heroHeight }, poseStyle]}>
      {isStill ? (
        <Image source={endPicture} contentFit="cover" style={styles.fill} />
      ) : (
        <IntroVideo onEnding={onIntroEnding} />
      )}
    </Animated.View>
  );
}

function IntroVideo({ onEnding }: { onEnding: () => void }) {
  const player = useVideoPlayer(introVideo, (newPlayer) => {
    prepareSilentPlayer(newPlayer);
    newPlayer.timeUpdateEventInterval = TIME_REPORT_S;
  });
  // onEnding can be called many times, by several updates near the end and by the end itself, so
  // the handler must bear repetition.
  useEventListener(player, 'playToEnd', onEnding);
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    // The duration is 0 until it is known, and without the first check 0 - 0 would already count
    // as the ending.
    if (player.duration > 0 && player.duration - currentTime <= ENDING_S) onEnding();
  });
  // A video that can't be played ends the intro at once, without the caller's time limit having to
  // run out.
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onEnding();
  });

  // Playback starts only with the first frame drawn, so the beginning isn't played unseen.
  return (
    <VideoView
      player={player}
      style={styles.fill}
      contentFit="cover"
      nativeControls={false}
      surfaceType="textureView"
      onFirstFrameRender={() => player.play()}
    />
  );
}

const styles = StyleSheet.create({
  scene: { position: 'absolute', left: 0 },
  fill: { width: '100%', height: '100%' },
});
