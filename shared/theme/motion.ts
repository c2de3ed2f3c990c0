/** An ordinary screen slides in from the right edge. */
export const SCREEN_TRANSITION = 'ios_from_right';
/** The signed-in and the signed-out route trees swap. */
export const SECTION_SWAP_TRANSITION = 'fade';
export const PLAYER_TRANSITION = 'slide_from_bottom';
export const STORY_TRANSITION = 'fade';

export const PRESS_FEEDBACK_MS = 120;
export const CONTENT_REVEAL_MS = 180;
export const EXPAND_MS = 200;
export const OVERLAY_ENTER_MS = 240;
export const OVERLAY_EXIT_MS = 200;

/** Control points x1, y1, x2, y2 of a cubic Bézier. */
export const EASE_OUT_CURVE = [0.2, 0, 0, 1] as const;
