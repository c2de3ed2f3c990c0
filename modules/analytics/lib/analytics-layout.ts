import { SPACE } from '@/shared/theme/tokens';

/** Between the blocks of a page. */
export const ANALYTICS_SECTION_GAP = SPACE.xxxl;

/** Inside its first block. */
export const ANALYTICS_HERO_GAP = SPACE.xxl;

/** What every section of a page hands to its `ContentSection`: the page has its own side margins. */
export const ANALYTICS_SECTION_LOOK = { gutter: 0, headingGap: SPACE.lg };
