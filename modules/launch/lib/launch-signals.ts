import { createOneShotSignal } from '@/shared/lib/one-shot-signal';

/** A first screen has been laid out, so there is something to reveal. */
const appReady = createOneShotSignal();
export const revealApp = appReady.fire;
export const subscribeToAppReady = appReady.subscribe;
export const getIsAppReady = appReady.getHasFired;

/** The launch curtain has gone. */
const launchShown = createOneShotSignal();
export const finishLaunch = launchShown.fire;
export const subscribeToLaunchShown = launchShown.subscribe;
export const getIsLaunchShown = launchShown.getHasFired;
