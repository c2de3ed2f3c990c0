import { SPACE } from '@/shared/theme/tokens';

/** The side gutter of the overview's blocks and the room at both ends of its strips. */
export const OVERVIEW_GUTTER = 20;
export const OVERVIEW_SECTION_GAP = 64;
export const OVERVIEW_HEADING_GAP = SPACE.xl;
export const OVERVIEW_PRESSED_OPACITY = 0.7;
export const STRIP_FADE_WIDTH = 78;
/** How far the reactions of a post card reach into the gap below it. */
export const REACTIONS_OVERHANG = 14;

/** What every section of the overview and the showcase hands to its `ContentSection`. */
export const OVERVIEW_SECTION_LOOK = {
  gutter: OVERVIEW_GUTTER,
  headingGap: OVERVIEW_HEADING_GAP,
};
