/*
 * Shows the community feed as a stack of lists, one for each sort order visited so far. The filter
 * choices and the stories live in the parent, so they stay the same when the order changes, while
 * each list loads its own posts and records which of them were shown. The header is built once per
 * render and handed to every list.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommunityFiltersSheet } from '@/modules/community/components/community-filters-sheet';
import { WritePostPrompt } from '@/modules/community/components/write-post-prompt';
import { useCommunityFeed } from '@/modules/community/lib/use-community-feed';
import { FeedControls, FeedFiltersButton } from '@/modules/feed/components/feed-controls';
import { SortFeed } from '@/modules/feed/components/sort-feed';
import { createShownPostsRecorder } from '@/modules/feed/lib/shown-posts-recorder';
import { COMMUNITY_SORT_OPTIONS, type CommunitySort } from '@/modules/feed/lib/sort-options';
import { useSortPanes } from '@/modules/feed/lib/use-sort-panes';
import { useIsSectionActive, useSectionReturn } from '@/modules/home/lib/section-activity';
import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import { UserStoryRings } from '@/modules/user-stories/components/user-story-rings';
import { useUserStoryGroups } from '@/modules/user-stories/lib/user-story-queries';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { ContentSection } from '@/shared/ui/content-section';

/** The endless feed of members' posts, with their stories above it. */
export function CommunityFeed() {
  const { selected, visited, select, getPane } = useSortPanes<CommunitySort>('recommended');
  // Shared by all visited lists: switching reposts changes the query of each one, not just of the
  // list in front.
  const [areRepostsShown, setAreRepostsShown] = useState(true);
  const [areStoriesShown, setAreStoriesShown] = useState(true);
  const [isFiltering, setIsFiltering] = useState(false);
  const myUserId = useMyUserId();
  const stories = useUserStoryGroups();
  // Coming back to the section reloads the stories only if they have gone stale.
  useSectionReturn(() => {
    if (stories.isStale) void stories.refetch();
  });

  // After a failed first load the rings get an empty list; while loading they get undefined, so
  // the two cases stay distinct.
  const header = (
    <View style={styles.header}>
      <ContentSection caption="горячее, от юзеров" title="Лента комьюнити">
        <FeedControls
          sortOptions={COMMUNITY_SORT_OPTIONS}
          sortBy={selected}
          onSortChange={select}
          filters={
            <FeedFiltersButton
              isChanged={!areRepostsShown || !areStoriesShown}
              onPress={() => setIsFiltering(true)}
            />
          }
        />
      </ContentSection>
      {areStoriesShown ? (
        <UserStoryRings groups={stories.isLoadingError ? [] : stories.data} myUserId={myUserId} />
      ) : null}
      <View style={styles.prompt}>
        <WritePostPrompt />
      </View>
    </View>
  );

  // Visited lists stay mounted under their sort as key, which keeps their state when another order
  // is selected. The sheet is mounted only while filtering. With stories hidden, a pull skips
  // their reload.
  return (
    <View style={styles.panes}>
      {visited.map((sort) => (
        <SortedPosts
          key={sort}
          sort={sort}
          areRepostsShown={areRepostsShown}
          header={header}
          onRefreshMore={() => (areStoriesShown ? stories.refetch() : undefined)}
          {...getPane(sort)}
        />
      ))}
      {isFiltering ? (
        <CommunityFiltersSheet
          areRepostsShown={areRepostsShown}
          areStoriesShown={areStoriesShown}
          onRepostsShownChange={setAreRepostsShown}
          onStoriesShownChange={setAreStoriesShown}
          onClose={() => setIsFiltering(false)}
        />
      ) : null}
    </View>
  );
}

/**
 * Taken from the props of `SortFeed`, without the two that `SortedPosts` fills in itself.
 */
type SortedPostsProps = Omit<Parameters<typeof SortFeed>[0], 'feed' | 'emptyText'> & {
  sort: CommunitySort;
  areRepostsShown: boolean;
  /** What else a pull loads again. */
  onRefreshMore: () => unknown;
};

function SortedPosts({ sort, areRepostsShown, onRefreshMore, ...pane }: SortedPostsProps) {
  const feed = useCommunityFeed({ sortBy: sort, areRepostsShown });
  // The factory is passed uncalled, so React runs it once per mounted list and the recorder
  // survives re-renders.
  const [recorder] = useState(createShownPostsRecorder);
  // The hook must stay on the left of `&&`; on the right it would be skipped for hidden lists and
  // break the order of hooks.
  const isInFront = useIsSectionActive() && pane.isShown;
  useEffect(() => recorder.setInFront(isInFront), [recorder, isInFront]);

  // The pull lasts until both reloads settle; an undefined from `onRefreshMore` counts as done at
  // once.
  return (
    <SortFeed
      {...pane}
      feed={feed}
      emptyText="Здесь будут посты участников сообщества с публичными профилями"
      viewabilityPairs={recorder.rules}
      onRefresh={() => Promise.all([feed.refetch(), onRefreshMore()])}
    />
  );
}

const styles = StyleSheet.create({
  header: { gap: SPACE.lg, paddingTop: SPACE.sm },
  prompt: { paddingHorizontal: CONTENT_GUTTER },
  panes: { flex: 1 },
});
