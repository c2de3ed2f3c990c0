/*
 * Draws an inline chip that shares the link to an article; the link is built on press, from the id
 * alone.
 */
import { getNewsShareUrl } from '@/modules/news/lib/news-format';
import type { NewsArticle } from '@/shared/api/generated/endpoints/news/news';
import { shareLink } from '@/shared/lib/share-link';
import { ShareIcon } from '@/shared/ui/icons/share-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';

export const NewsShareButton = ({ newsId }: { newsId: NewsArticle['id'] }) => (
  <QuietChip
    isInline
    label="Поделиться"
    icon={ShareIcon}
    onPress={() => shareLink(getNewsShareUrl(newsId))}
  />
);
