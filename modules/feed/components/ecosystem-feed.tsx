/*
 * Shows the ecosystem's posts in a stack of lists, one for each sort order visited so far. The
 * pane hook tracks the selected order and supplies each list's own props, while all lists receive
 * the same header with the sort controls.
 */
import { StyleSheet, View } from 'react-native';

import { FeedControls } from '@/modules/feed/components/feed-controls';
import { SortFeed } from '@/modules/feed/components/sort-feed';
import { ECOSYSTEM_SORT_OPTIONS, type EcosystemSort } from '@/modules/feed/lib/sort-options';
import { useEcosystemFeed } from '@/modules/feed/lib/use-ecosystem-feed';
import { useSortPanes } from '@/modules/feed/lib/use-sort-panes';
import { SPACE } from '@/shared/theme/tokens';
import { ContentSection } from '@/shared/ui/content-section';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';

/** The endless feed of the service's own posts. */
export function EcosystemFeed() {
  // Starts with `recent`; other orders are mounted, and so loaded, once they are visited.
  const { selected, visited, select, getPane } = useSortPanes<EcosystemSort>('recent');

  const header = (
    <View style={styles.header}>
      <ContentSection
        caption="контент нашей экосистемы"
        title="Производство экосистемы"
        gutter={OVERVIEW_GUTTER}
      >
        <FeedControls
          sortOptions={ECOSYSTEM_SORT_OPTIONS}
          sortBy={selected}
          gutter={OVERVIEW_GUTTER}
          onSortChange={select}
        />
      </ContentSection>
    </View>
  );

  return (
    <View style={styles.panes}>
      {visited.map((sort) => (
        <SortedPosts key={sort} sort={sort} header={header} {...getPane(sort)} />
      ))}
    </View>
  );
}

/**
 * Leaves out the two props that `SortedPosts` sets itself, so a caller cannot pass them.
 */
type SortedPostsProps = Omit<Parameters<typeof SortFeed>[0], 'feed' | 'emptyText'> & {
  sort: EcosystemSort;
};

/**
 * The hook sits inside the JSX but runs on every render, as the rules of hooks demand. Do not put
 * it behind a condition.
 */
const SortedPosts = ({ sort, ...pane }: SortedPostsProps) => (
  <SortFeed
    {...pane}
    feed={useEcosystemFeed(sort)}
    emptyText="Здесь будут новости и материалы команды Dorudiа"
  />
);

const styles = StyleSheet.create({
  header: { paddingTop: SPACE.sm },
  panes: { flex: 1 },
});
