/*
 * Draws support chats as a paged list, with placeholders while waiting, an error text and an empty
 * state. The load state and the rows arrive separately, so the caller can filter the rows and keep
 * the state of the query behind them. Each row passes its whole chat to `onOpenChat` when pressed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatRowSkeletons } from '@/modules/messenger/components/chat-row-skeletons';
import { SupportChatRow } from '@/modules/messenger/components/support-chat-row';
import { SupportHoursNote } from '@/modules/messenger/components/support-hours-note';
import type { SupportListMode } from '@/modules/messenger/lib/support-list';
import type { SupportChat } from '@/shared/api/generated/endpoints/support/support';
import type { PagedListState } from '@/shared/api/use-paged-list';
import { useToday } from '@/shared/lib/use-current-time';
import { SPACE } from '@/shared/theme/tokens';
import { LifeRingSolidIcon } from '@/shared/ui/icons/life-ring-solid-icon';
import { SearchSolidIcon } from '@/shared/ui/icons/search-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

type SupportChatsListProps = {
  /**
   * The load state of the query that `chats` were taken from; the two must belong together.
   */
  list: PagedListState;
  chats: readonly SupportChat[];
  /**
   * Chooses the words of the empty state and nothing else: the chats are not filtered by it here.
   */
  mode: SupportListMode;
  /** Stands in the empty list. */
  createAction: ReactNode;
  onRefresh: () => unknown;
  onOpenChat: (chat: SupportChat) => void;
};

export function SupportChatsList({
  list,
  chats,
  mode,
  createAction,
  onRefresh,
  onOpenChat,
}: SupportChatsListProps) {
  // Read once for the whole list, so that the rows all compare their dates with the same day.
  const today = useToday();
  return (
    <PagedList
      list={list}
      rows={chats}
      getKey={({ id }) => id}
      renderRow={(chat) => <SupportChatRow chat={chat} today={today} onPress={onOpenChat} />}
      waiting={<ChatRowSkeletons accessibilityLabel="Загружаем обращения" />}
      empty={
        <View style={styles.centered}>
          <EmptyState mode={mode} createAction={createAction} />
        </View>
      }
      errorMessage="Ошибка загрузки чатов"
      endSpace={SPACE.xxl}
      onRefresh={onRefresh}
    />
  );
}

/**
 * Chooses what an empty list says. The button for a new ticket and the support hours appear only
 * in the mode 'all'; a search without matches and an empty archive get a plain notice.
 */
function EmptyState({ mode, createAction }: Pick<SupportChatsListProps, 'mode' | 'createAction'>) {
  if (mode === 'search') return <QuietEmpty icon={SearchSolidIcon} title="Ничего не нашлось" />;
  if (mode === 'archive') return <QuietEmpty icon={LifeRingSolidIcon} title="Архив пуст" />;
  return (
    <QuietEmpty icon={LifeRingSolidIcon} title="Обращений пока нет">
      <View style={styles.actions}>
        {createAction}
        <SupportHoursNote />
      </View>
    </QuietEmpty>
  );
}

/**
 * `centered` needs `flex: 1`: a view only as tall as its content leaves `justifyContent` no room
 * to centre in.
 */
const styles = StyleSheet.create({
  centered: { flex: 1, justifyContent: 'center' },
  actions: { alignItems: 'center', gap: SPACE.lg },
});
