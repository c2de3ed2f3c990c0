/*
 * Shows the user's direct conversations, or the archived ones, as a paged list. The query is made
 * by the caller and passed in whole; PagedList gets it together with the rows, the skeletons, the
 * empty state and the error text. Both views share all of this, and isArchiveView changes just the
 * title of the empty state.
 */
import { StyleSheet, View } from 'react-native';

import { ChatRowSkeletons } from '@/modules/messenger/components/chat-row-skeletons';
import { DirectConversationRow } from '@/modules/messenger/components/direct-conversation-row';
import type { useDirectConversations } from '@/modules/messenger/lib/direct-queries';
import type { DirectConversation } from '@/shared/api/generated/endpoints/direct/direct';
import { useToday } from '@/shared/lib/use-current-time';
import { SPACE } from '@/shared/theme/tokens';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

type DirectConversationsListProps = {
  list: ReturnType<typeof useDirectConversations>;
  myId: string | null;
  isArchiveView: boolean;
  onRefresh: () => unknown;
  onOpenConversation: (conversation: DirectConversation) => void;
};

export function DirectConversationsList({
  list,
  myId,
  isArchiveView,
  onRefresh,
  onOpenConversation,
}: DirectConversationsListProps) {
  // Read once here and not in each row, so all rows change over together when the day does.
  const today = useToday();
  // Rows are undefined until the first data has come, which is not the same as an empty array.
  // Keys are conversation ids, so a row keeps its identity when a new message moves it.
  return (
    <PagedList
      list={list}
      rows={list.data?.conversations}
      getKey={({ id }) => id}
      renderRow={(conversation) => (
        <DirectConversationRow
          conversation={conversation}
          myId={myId}
          today={today}
          onPress={onOpenConversation}
        />
      )}
      waiting={<ChatRowSkeletons accessibilityLabel="Загружаем диалоги" />}
      empty={
        <View style={styles.centered}>
          <QuietEmpty
            icon={ChatSolidIcon}
            title={isArchiveView ? 'Архив пуст' : 'Диалогов пока нет'}
          />
        </View>
      }
      errorMessage="Ошибка загрузки диалогов"
      endSpace={SPACE.xxl}
      onRefresh={onRefresh}
    />
  );
}

const styles = StyleSheet.create({ centered: { flex: 1, justifyContent: 'center' } });
