/*
 * Puts a feed in the pane of its order and ties the two together: once the query is no longer
 * pending, the pane may bring the order forward. The empty title and the error are the same in
 * each order, so callers can't pass them.
 */
import { PostFeed, type PostFeedProps } from '@/modules/feed/components/post-feed';
import { SortPane } from '@/modules/feed/components/sort-pane';
import type { SortPanePlace } from '@/modules/feed/lib/use-sort-panes';
import { useSectionReturn } from '@/modules/home/lib/section-activity';

type SortFeedProps = Omit<PostFeedProps, 'isDimmed' | 'emptyTitle' | 'errorMessage'> &
  SortPanePlace;

/** A feed in one of its orders. It loads again when its section comes back after a while. */
export function SortFeed({ isShown, isSelected, onSettled, isDimmed, ...feed }: SortFeedProps) {
  // A load that failed isn't pending either, so its order still comes forward and can show the
  // error. `isStale` spares a request when the reader returns soon.
  const { isPending, isStale, refetch } = feed.feed;
  useSectionReturn(() => {
    if (isStale) refetch();
  });

  return (
    <SortPane
      isShown={isShown}
      isSelected={isSelected}
      isSettled={!isPending}
      onSettled={onSettled}
    >
      <PostFeed
        {...feed}
        isDimmed={isDimmed}
        emptyTitle="Пока нет постов"
        errorMessage="Не удалось загрузить посты"
      />
    </SortPane>
  );
}
