import { queryOptions, useQuery } from '@tanstack/react-query';

import {
  getSupportGetUserChatsQueryKey,
  type SupportChat,
  supportGetUserChats,
} from '@/shared/api/generated/endpoints/support/support';

/** All support chats of the user, in the server's order. */
export const supportChatsQuery = queryOptions({
  queryKey: getSupportGetUserChatsQueryKey(),
  queryFn: async ({ signal }) => (await supportGetUserChats({ signal })).data.chats,
});

const countUnread = (chats: SupportChat[]) =>
  chats
    .filter((chat) => !chat.isDeleted)
    .reduce((sum, chat) => sum + (chat.unreadUserCount ?? 0), 0);

/** Unread messages of all support chats that are not deleted; 0 until they are known. */
export function useSupportUnreadTotal(): number {
  const { data: total = 0 } = useQuery({ ...supportChatsQuery, select: countUnread });
  return total;
}
