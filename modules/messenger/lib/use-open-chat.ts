import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { type ChatKind, markChatClosed, markChatOpen } from '@/modules/messenger/lib/open-chats';
import { useOpenThread } from '@/modules/push/lib/open-thread';

/** How the notifications of each kind name their chat. */
const THREAD_TYPES: Record<ChatKind, string> = {
  direct: 'direct_message',
  support: 'ticket_updated',
  forum: 'forum_reply',
};

/** While the chat is in front, what arrives in it is read at once and notifies nobody. */
export function useOpenChat(kind: ChatKind, id: string): void {
  useOpenThread(`${THREAD_TYPES[kind]}:${id}`);
  useFocusEffect(
    useCallback(() => {
      markChatOpen(kind, id);
      return () => markChatClosed(kind, id);
    }, [kind, id]),
  );
}
