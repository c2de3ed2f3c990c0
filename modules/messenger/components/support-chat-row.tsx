/*
 * Turns one support chat into a row of the conversation list. The title, preview, time, status and
 * unread count are worked out first. They then serve twice: as the parts that are drawn, and
 * joined into one label for screen readers.
 */
import {
  CONVERSATION_AVATAR_SIZE,
  ConversationRow,
} from '@/modules/messenger/components/conversation-row';
import { SupportAvatar } from '@/modules/messenger/components/support-avatar';
import { formatListTime } from '@/modules/messenger/lib/chat-time';
import { describeLastMessage } from '@/modules/messenger/lib/message-text';
import { getSupportChatTitle } from '@/modules/messenger/lib/support-chat-title';
import { describeUnread } from '@/modules/messenger/lib/unread-label';
import type { SupportChat } from '@/shared/api/generated/endpoints/support/support';
import { joinSentences } from '@/shared/lib/join-sentences';

type SupportChatRowProps = {
  chat: SupportChat;
  today: Date;
  onPress: (chat: SupportChat) => void;
};

export function SupportChatRow({ chat, today, onPress }: SupportChatRowProps) {
  // The title and the time get the same `today`, so both judge the chat from one day.
  const title = getSupportChatTitle(chat, today);
  const preview = describeLastMessage(chat.lastMessage);
  const time = formatListTime(chat.lastMessageAt, today);
  // Whatever is not 'active' reads as closed, and an active chat shows no status at all.
  const status = chat.status === 'active' ? undefined : 'Закрыто';
  // A count that is null or absent is taken for 0 unread.
  const unreadCount = chat.unreadUserCount ?? 0;

  return (
    <ConversationRow
      avatar={<SupportAvatar size={CONVERSATION_AVATAR_SIZE} />}
      title={title}
      time={time}
      preview={preview}
      status={status}
      unreadCount={unreadCount}
      accessibilityLabel={joinSentences([
        title,
        preview,
        time,
        status,
        describeUnread(unreadCount),
      ])}
      onPress={() => onPress(chat)}
    />
  );
}
