/*
 * Draws an endless list of posts and the sheets that open over it. A card reports its post through
 * a callback, the callback puts the post in state here, and the matching sheet is drawn while that
 * state isn't null. Which posts can be seen goes another way: a rule of the list writes their ids
 * to a store made once per feed, and the cards are handed the store itself, so scrolling sets no
 * state of this component. The same store is told when the comments cover the list.
 */
import type { FlashListRef } from '@shopify/flash-list';
import {
  type ReactElement,
  type ReactNode,
  type RefObject,
  useEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { PostCommentsSheet } from '@/modules/comments/components/post-comments-sheet';
import type { VisibilityRule } from '@/modules/feed/lib/visibility-rule';
import { useSectionScrollToTop } from '@/modules/home/lib/section-activity';
import { type OwnPostSheet, OwnPostSheets } from '@/modules/posts/components/own-post-menu';
import { PostCard } from '@/modules/posts/components/post-card';
import { RepostComposer } from '@/modules/posts/components/post-footer';
import type { Post } from '@/modules/posts/lib/post';
import { createPostsOnScreen, type PostsOnScreen } from '@/modules/posts/lib/posts-on-screen';
import type { PagedListState } from '@/shared/api/use-paged-list';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { NewspaperSolidIcon } from '@/shared/ui/icons/newspaper-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { Spinner } from '@/shared/ui/spinner';

/**
 * Half a minute, in milliseconds. The clock is read once here and handed down, so the cards count
 * from the same moment.
 */
const CLOCK_MS = 30000;
/** A shorter feed is seen at a glance, and needs no end. */
const END_FROM = 7;

export type PostFeedProps = {
  /**
   * Its `data` may still be undefined; the count of posts then falls back to 0 and no end is
   * drawn.
   */
  feed: PagedListState<Post[]>;
  /** Scrolls with the posts. */
  header: ReactElement;
  emptyTitle: string;
  emptyText: string;
  errorMessage: string;
  /** Left out: a spinner. */
  waiting?: ReactNode;
  /** The page of one author, who leads nowhere and writes as long as they like. */
  isOfAuthor?: boolean;
  /** Read once. */
  viewabilityPairs?: readonly VisibilityRule[];
  isDimmed?: boolean;
  /** Left out: the feed loads again. */
  onRefresh?: () => unknown;
  /**
   * Lets a parent scroll the list. Without it the feed uses a ref of its own, so the scroll to the
   * top works either way.
   */
  scroller?: RefObject<FlashListRef<Post> | null>;
};

/** An endless list of posts. */
export function PostFeed({
  feed,
  header,
  emptyTitle,
  emptyText,
  errorMessage,
  waiting = <Spinner />,
  isOfAuthor = false,
  viewabilityPairs = [],
  isDimmed,
  onRefresh,
  scroller,
}: PostFeedProps) {
  const now = useCurrentTime(CLOCK_MS);
  const [commented, setCommented] = useState<Post | null>(null);
  const [reposted, setReposted] = useState<Post | null>(null);
  // `opened` can turn null while `post` stays, so the sheets remain mounted after one of them
  // closes. Their key is the post's id: the menu of another post starts them anew.
  const [own, setOwn] = useState<{ post: Post; opened: OwnPostSheet | null } | null>(null);
  const openMenu = (post: Post) => setOwn({ post, opened: 'menu' });
  // The function is passed, not called: React runs it on the first render alone, and the cards and
  // the rule below share one store for as long as the feed is mounted.
  const [postsOnScreen] = useState(createPostsOnScreen);
  // Held in state to keep the array the same between renders, as a list doesn't accept new pairs
  // once it is mounted. The feed's own rule comes first, the caller's follow.
  const [rules] = useState(() => [followPosts(postsOnScreen), ...viewabilityPairs]);
  // Nothing plays under the comments.
  const isCovered = commented !== null;
  // Runs on mount too, so the store is told `false` before any comments have been opened.
  useEffect(() => postsOnScreen.setState({ isCovered }), [postsOnScreen, isCovered]);
  // Made even when the caller brings a ref, since a hook can't be called under a condition.
  const ownScroller = useRef<FlashListRef<Post>>(null);
  const list = scroller ?? ownScroller;
  // `list.current` is read when the tab is pressed, not when this renders, and may be null before
  // the list is there.
  useSectionScrollToTop(() => list.current?.scrollToOffset({ offset: 0, animated: true }));

  return (
    <>
      <PagedList
        list={feed}
        rows={feed.data}
        getKey={({ id }) => id}
        renderRow={(post) => (
          <PostCard
            feedPost={post}
            now={now}
            postsOnScreen={postsOnScreen}
            isAuthorLinked={!isOfAuthor}
            onOpenComments={setCommented}
            onWriteRepost={setReposted}
            onOpenMenu={openMenu}
          />
        )}
        header={header}
        waiting={waiting}
        empty={<QuietEmpty icon={NewspaperSolidIcon} title={emptyTitle} text={emptyText} />}
        errorMessage={errorMessage}
        onRefresh={onRefresh}
        end={!isOfAuthor && (feed.data?.length ?? 0) >= END_FROM ? <FeedEnd /> : undefined}
        isDimmed={isDimmed}
        endSpace={SPACE.xxl}
        scroller={list}
        viewabilityConfigCallbackPairs={rules}
      />
      {commented ? (
        <PostCommentsSheet feedPost={commented} onClose={() => setCommented(null)} />
      ) : null}
      {own ? (
        <OwnPostSheets
          key={own.post.id}
          {...own}
          onChange={(opened) => setOwn({ ...own, opened })}
        />
      ) : null}
      {reposted ? <RepostComposer post={reposted} onClose={() => setReposted(null)} /> : null}
    </>
  );
}

/**
 * One percent and no minimum time: a post counts as soon as a sliver of it shows. The set is
 * replaced, not added to: when posts 1, 2, 3 give way to 2, 3, 4, the new set lacks 1, and that is
 * how a post leaves.
 */
const followPosts = (postsOnScreen: PostsOnScreen): VisibilityRule => ({
  viewabilityConfig: { itemVisiblePercentThreshold: 1, minimumViewTime: 0 },
  onViewableItemsChanged: ({ viewableItems }) =>
    postsOnScreen.setState({ ids: new Set(viewableItems.map(({ item }) => item.id)) }),
});

/**
 * Handed to the list from 7 posts on, and not on an author's page: with 6 posts `end` is
 * undefined. The count is of the posts loaded so far.
 */
function FeedEnd() {
  const { contentMuted } = usePalette();
  return (
    <View style={styles.end}>
      <AppText variant="endText" style={{ color: contentMuted }}>
        Это все посты
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ end: { alignItems: 'center', paddingVertical: SPACE.xl } });
