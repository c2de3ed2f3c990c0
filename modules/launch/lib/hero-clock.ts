import type { VideoPlayer } from 'expo-video';

import { createOneShotSignal } from '@/shared/lib/one-shot-signal';

/** Width by height of the hero picture, which always spans the window's width. */
export const HERO_ASPECT_RATIO = 108 / 133;
/** The share of the hero's height that lies above the window's top. */
export const HERO_LIFT_SHARE = 0.016;
/** Where the sign-in heading begins, as a share of the hero's height. */
export const HEADING_TOP_SHARE = 0.88;

/** Where the hero usually lies in a window of this width. */
export const getHeroTop = (width: number): number => -(width / HERO_ASPECT_RATIO) * HERO_LIFT_SHARE;

/** What the views of the hero share, so that each shows it at the same moment. */
export const heroClock = {
  /** When each clip stood at its beginning. */
  introStartedAt: null as number | null,
  loopStartedAt: null as number | null,
  isIntroSkipped: false,
};

const signInHeroDrawn = createOneShotSignal();
export const markSignInHeroDrawn = signInHeroDrawn.fire;
export const subscribeToSignInHeroDrawn = signInHeroDrawn.subscribe;
export const getIsSignInHeroDrawn = signInHeroDrawn.getHasFired;

/** The launch curtain has played an intro already: the sign-in hero starts with its loop. */
export function skipHeroIntro(): true {
  heroClock.isIntroSkipped = true;
  return true;
}

export const startedAtNow = (player: VideoPlayer): number => Date.now() - player.currentTime * 1000;

export function playInSync(player: VideoPlayer, startedAt: number | null): void {
  if (startedAt !== null && player.duration > 0) {
    const elapsed = (Date.now() - startedAt) / 1000;
    player.currentTime = player.loop
      ? elapsed % player.duration
      : Math.min(elapsed, player.duration);
  }
  player.play();
}
