/*
 * Tells a published link from a draft by both the words and the color of a dot, reading nothing
 * but the flag.
 */
import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { usePalette } from '@/shared/theme/appearance';
import { StatusDot } from '@/shared/ui/status-dot';

export function LinkStatus({ link }: { link: Pick<SmartLink, 'isPublished'> }) {
  const { handwriting, composerFaint } = usePalette();
  return link.isPublished ? (
    <StatusDot label="опубликована" color={handwriting} />
  ) : (
    <StatusDot label="черновик" color={composerFaint} />
  );
}
