import { useSupportGetUserChats } from '@/shared/api/generated/endpoints/support/support';

/** Unread messages of all support chats that are not deleted; 0 until they are known. */
export function useSupportUnreadTotal(): number {
  const { data: total = 0 } = useSupportGetUserChats({
    query: {
      select: ({ data }) =>
        data.chats
          .filter((chat) => !chat.isDeleted)
          .reduce((sum, chat) => sum + (chat.unreadUserCount ?? 0), 0),
    },
  });
  return total;
}
