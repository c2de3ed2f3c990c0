/*
 * Lays the notifications out as one virtual sequence of day titles and framed rows, with its own
 * views for waiting, emptiness and failure. The feed arrives from the parent, is grouped by day,
 * and is then flattened so that titles and notifications are rows of the same list. One `today`
 * value drives both the grouping and the times within the rows.
 */
import { StyleSheet, View } from 'react-native';

import {
  NotificationRow,
  type NotificationRowActions,
} from '@/modules/notifications/components/notification-row';
import { NotificationRowSkeletons } from '@/modules/notifications/components/notification-row-skeletons';
import { groupNotificationsByDay } from '@/modules/notifications/lib/notification-days';
import type {
  NotificationFilter,
  useNotificationsFeed,
} from '@/modules/notifications/lib/use-notifications-feed';
import { useRefreshUnreadCount } from '@/modules/notifications/lib/use-unread-notifications-count';
import { listGroupedRows } from '@/shared/lib/grouped-rows';
import { useToday } from '@/shared/lib/use-current-time';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { FramedRow } from '@/shared/ui/framed-row';
import { GROUP_TITLE_GAP, GroupTitle } from '@/shared/ui/group-title';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

/**
 * Keyed by the filter, because an empty unread tab means that everything is read, not that there
 * are no notifications. A new filter will not compile without its texts.
 */
const EMPTY_TEXTS: Record<NotificationFilter, { title: string; text: string }> = {
  all: {
    title: 'Уведомлений нет',
    text: 'Здесь будут важные обновления по релизам, тикетам и комьюнити.',
  },
  unread: {
    title: 'Всё прочитано',
    text: 'Новые уведомления появятся здесь, как только что-то произойдёт.',
  },
};

type NotificationsListProps = {
  /**
   * The parent creates the feed for the same `filter` that is passed beside it; a mismatch would
   * show the wrong empty text.
   */
  feed: ReturnType<typeof useNotificationsFeed>;
  filter: NotificationFilter;
  rowActions: NotificationRowActions;
};

export function NotificationsList({ feed, filter, rowActions }: NotificationsListProps) {
  // The unread count is fetched apart from the feed, so refreshing only the list would leave the
  // count stale.
  const refreshUnreadCount = useRefreshUnreadCount();
  const today = useToday();

  // Rows stay undefined until the feed has data, which keeps "not loaded yet" distinct from an
  // empty list. Keys start with the row kind, so a title key such as `today` cannot collide with a
  // notification id. The refresh promise resolves after both the list and the count are done.
  return (
    <PagedList
      list={feed}
      rows={feed.data && listGroupedRows(groupNotificationsByDay(feed.data, today))}
      getKey={(row) => `${row.kind} ${row.key}`}
      getItemType={({ kind }) => kind}
      renderRow={(row) =>
        row.kind === 'title' ? (
          <View style={[styles.title, !row.isFirst && styles.nextTitle]}>
            <GroupTitle title={row.title} />
          </View>
        ) : (
          <FramedRow isFirst={row.isFirst} isLast={row.isLast}>
            <NotificationRow notification={row.record} today={today} actions={rowActions} />
          </FramedRow>
        )
      }
      waiting={<NotificationRowSkeletons />}
      empty={
        <View style={styles.empty}>
          <QuietEmpty icon={BellSolidIcon} {...EMPTY_TEXTS[filter]} />
        </View>
      }
      errorMessage="Не удалось загрузить уведомления. Попробуйте ещё раз"
      onRefresh={() => Promise.all([feed.refetch(), refreshUnreadCount()])}
      gutter={PAGE_GUTTER}
      endSpace={SPACE.xxl}
    />
  );
}

/**
 * Only titles after the first get space above them, so the list starts without a gap.
 */
const styles = StyleSheet.create({
  title: { paddingBottom: GROUP_TITLE_GAP },
  nextTitle: { paddingTop: SPACE.xl },
  empty: { flex: 1, justifyContent: 'center' },
});
