import {
  HEADING_TOP_SHARE,
  HERO_ASPECT_RATIO,
  HERO_LIFT_SHARE,
} from '@/modules/launch/lib/hero-clock';
import { SPACE } from '@/shared/theme/tokens';

const COMPACT_LIFT_SHARE = 0.12;

type Page = {
  width: number;
  height: number;
  insets: { top: number; bottom: number };
  isCompact: boolean;
  contentHeight: number;
  /** What the footer and the legal sentence take, margin included. */
  bottomHeight: number;
};

/**
 * The heading always stands at the same place of the hero picture. Content that is too high for the
 * page first moves both up, and then makes the page scroll.
 */
export function getHeroGeometry({
  width,
  height,
  insets,
  isCompact,
  contentHeight,
  bottomHeight,
}: Page) {
  const heroHeight = width / HERO_ASPECT_RATIO;
  const lift = heroHeight * (isCompact ? COMPACT_LIFT_SHARE : HERO_LIFT_SHARE);
  const headingTop = heroHeight * HEADING_TOP_SHARE - lift - insets.top;
  const room = height - insets.top - insets.bottom - SPACE.xl - contentHeight - bottomHeight;
  const spacer = Math.max(Math.min(headingTop, room), SPACE.xxxl);
  return { heroHeight, spacer, heroTop: spacer - headingTop - lift };
}
