/*
 * Shows the news as one flat list: the first article as a lead, the others as folding rows under
 * month titles. The loaded articles are turned into rows, and the kind of a row decides which
 * component draws it. Which articles are unfolded is kept here and handed down, so a row only
 * reports a press. Coming back to the section refetches the feed if it has gone stale.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSectionReturn, useSectionScrollToTop } from '@/modules/home/lib/section-activity';
import { NewsItem } from '@/modules/news/components/news-item';
import { NewsLead } from '@/modules/news/components/news-lead';
import { groupNewsByMonth } from '@/modules/news/lib/news-format';
import { useNewsFeed } from '@/modules/news/lib/news-queries';
import type { NewsArticle } from '@/shared/api/generated/endpoints/news/news';
import { type GroupedRow, listGroupedRows } from '@/shared/lib/grouped-rows';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { GroupTitle } from '@/shared/ui/group-title';
import { NewspaperSolidIcon } from '@/shared/ui/icons/newspaper-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

type NewsRow = GroupedRow<NewsArticle> | { kind: 'lead'; key: string; record: NewsArticle };

/** The newest article in full, the others under their months. */
const listNewsRows = ([lead, ...others]: readonly NewsArticle[]): NewsRow[] =>
  lead
    ? [
        { kind: 'lead', key: String(lead.id), record: lead },
        ...listGroupedRows(groupNewsByMonth(others)),
      ]
    : [];

/** The service's news. */
export function NewsFeed() {
  const feed = useNewsFeed();
  // Several articles may be open at once. The list reuses its row views, so this state can't live
  // in them.
  const [expandedIds, setExpandedIds] = useState<readonly NewsArticle['id'][]>([]);
  const scroller = useRef<FlashListRef<NewsRow>>(null);
  useSectionScrollToTop(() => scroller.current?.scrollToOffset({ offset: 0, animated: true }));
  useSectionReturn(() => {
    if (feed.isStale) void feed.refetch();
  });

  // Stays undefined until data arrives, unlike the empty array of a feed that loaded without
  // articles.
  const rows = feed.data && listNewsRows(feed.data);

  /** Whoever has read to the end sees the article fold, not what stands a long way below it. */
  const returnTo = (row: NewsRow) => {
    const list = scroller.current;
    // The row is looked up by identity, so it must come from this same array. Without a known
    // layout nothing scrolls.
    const top = rows && list?.getLayout(rows.indexOf(row))?.y;
    // Moves only when the top of the row is out of sight above: with the list at 900, a top at 300
    // jumps back to 300, while one at 1200 stays put.
    if (list && top !== undefined && top < list.getAbsoluteLastScrollOffset()) {
      list.scrollToOffset({ offset: top, animated: false });
    }
  };

  const renderRow = (row: NewsRow) => {
    if (row.kind === 'lead') return <NewsLead article={row.record} />;
    if (row.kind === 'title') return <MonthTitle {...row} />;
    const { id } = row.record;
    const isExpanded = expandedIds.includes(id);
    const toggle = () => {
      // Goes first, while the list still has the layout of the unfolded article.
      if (isExpanded) returnTo(row);
      setExpandedIds(
        isExpanded ? expandedIds.filter((other) => other !== id) : [...expandedIds, id],
      );
    };
    return <NewsItem article={row.record} isExpanded={isExpanded} onToggle={toggle} />;
  };

  return (
    <PagedList
      list={feed}
      rows={rows}
      getKey={(row) => `${row.kind} ${row.key}`}
      getItemType={({ kind }) => kind}
      renderRow={renderRow}
      waiting={
        <AppText tone="tertiary" style={styles.waiting}>
          Загружаем новости…
        </AppText>
      }
      empty={
        <QuietEmpty
          icon={NewspaperSolidIcon}
          title="Пока нет новостей"
          text="Здесь будут последние новости и обновления платформы"
        />
      }
      errorMessage="Не удалось загрузить новости"
      gutter={CONTENT_GUTTER}
      endSpace={SPACE.xxl}
      scroller={scroller}
    />
  );
}

function MonthTitle({ title, isFirst }: { title: string; isFirst: boolean }) {
  // Undated articles that come before any dated one form a group with an empty title.
  if (!title) return null;
  return (
    <View style={!isFirst && styles.laterMonth}>
      <GroupTitle title={title} />
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { paddingTop: SPACE.lg, paddingHorizontal: CONTENT_GUTTER },
  laterMonth: { paddingTop: SPACE.xl },
});
