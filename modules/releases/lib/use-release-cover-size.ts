/*
 * Sizes the release cover from the window width, as a rounded share of it with an upper limit, and
 * computes it again when the window changes.
 */
import { useWindowDimensions } from 'react-native';

import { RADIUS } from '@/shared/theme/tokens';

export const RELEASE_COVER_MAX_SIZE = 260;
export const RELEASE_COVER_WIDTH_SHARE = 0.7;
export const RELEASE_COVER_RADIUS = RADIUS.md;

/**
 * A window 360 wide gives 252; one 390 wide would give 273 and is held at 260.
 */
export function useReleaseCoverSize(): number {
  const { width } = useWindowDimensions();
  return Math.min(RELEASE_COVER_MAX_SIZE, Math.round(width * RELEASE_COVER_WIDTH_SHARE));
}
