export const MEDIA_MAX_HEIGHT = 480;

/** Keeps very high and very wide pictures within what a feed bears: width by height. */
export const clampMediaAspect = (ratio: number): number => Math.min(Math.max(ratio, 0.8), 1.91);
