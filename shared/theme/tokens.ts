export const SPACE = { xxs: 2, xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32, xxxl: 48 } as const;

export const RADIUS = { xs: 6, sm: 8, md: 12, lg: 16, xl: 20 } as const;
/** Fully round at any height. */
export const PILL_RADIUS = 1000;

export const CONTROL_HEIGHT = 48;
export const LARGE_CONTROL_HEIGHT = 52;
export const COMPACT_CONTROL_HEIGHT = 36;
/** The smallest touch area: a control drawn smaller extends its own by half of what is missing on each edge. */
export const TOUCH_TARGET = 48;

export const LIST_ROW_HEIGHT = 56;
export const SCREEN_HEADER_HEIGHT = 56;

/** Side margin of the account access pages. */
export const SCREEN_GUTTER = SPACE.xl;
/** Side margin of content lists and strips. */
export const CONTENT_GUTTER = SPACE.lg;
/** Side margin of the sections of cabinet pages. */
export const PAGE_GUTTER = SPACE.lg + SPACE.xs;
export const SECTION_GAP = SPACE.xxl;
export const FIELD_LABEL_GAP = 6;

export const ICON = { size: 20, strokeWidth: 1.75 } as const;
export const SMALL_ICON = { size: 16, strokeWidth: 1.5 } as const;

/** A border `width` wide, drawn `offset` outside the control. */
export const FOCUS_RING = { width: 2, offset: 2 } as const;
export const PRESSED_SCALE = 0.98;
