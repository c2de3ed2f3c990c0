/*
 * Shows two tabs that choose between all notifications and the unread ones. The choice lives with
 * the caller: a press only reports the new filter through `onChange`, and the selected tab changes
 * once `filter` comes back with that value.
 */
import { StyleSheet, View } from 'react-native';

import type { NotificationFilter } from '@/modules/notifications/lib/use-notifications-feed';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { SegmentTab } from '@/shared/ui/segment-tab';

type NotificationFilterTabsProps = {
  filter: NotificationFilter;
  /**
   * Handed on even at zero; it labels the unread tab and does not affect which tab is selected.
   */
  unreadCount: number;
  onChange: (filter: NotificationFilter) => void;
};

export const NotificationFilterTabs = ({
  filter,
  unreadCount,
  onChange,
}: NotificationFilterTabsProps) => (
  <View role="tablist" style={styles.tabs}>
    <SegmentTab label="Все" isSelected={filter === 'all'} onPress={() => onChange('all')} />
    <SegmentTab
      label="Непрочитанные"
      count={unreadCount}
      isSelected={filter === 'unread'}
      onPress={() => onChange('unread')}
    />
  </View>
);

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACE.xs,
    paddingHorizontal: PAGE_GUTTER,
    paddingBottom: SPACE.md,
  },
});
