import { useWindowDimensions } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { STRIP_FADE_WIDTH } from '@/shared/ui/overview-layout';
import { getSnapOffsets } from '@/shared/ui/snap-offsets';

const PAGE_WIDTH = 287;
const PAGE_GAP = 40;
const LEAST_GAP = SPACE.lg;
/** How much of the next page the narrowest window shows. */
const PEEK = SPACE.md;

/** The measures of a strip that rests at one page after the other, and fades only the next one. */
export function useStripPages(count: number, gutter: number) {
  const room = useWindowDimensions().width - gutter;
  const width = Math.min(PAGE_WIDTH, room - LEAST_GAP - PEEK);
  const gap = Math.min(PAGE_GAP, room - width - PEEK);
  return {
    width,
    gap,
    strip: {
      fadeWidth: Math.min(STRIP_FADE_WIDTH, room - width),
      snapToOffsets: getSnapOffsets(count, width + gap),
    },
  };
}
