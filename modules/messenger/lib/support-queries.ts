import { keepPreviousData, queryOptions, useQuery } from '@tanstack/react-query';

import { SUPPORT_CHATS_KEY } from '@/modules/messenger/lib/support-cache';
import {
  getSupportSearchUserChatsQueryKey,
  type SupportChat,
  supportGetUserChats,
  supportSearchUserChats,
} from '@/shared/api/generated/endpoints/support/support';
import { useDebouncedValue } from '@/shared/lib/use-debounced-value';

/** Shorter texts are not searched for. */
export const SUPPORT_SEARCH_MIN_LENGTH = 2;

const SETTLING_MS = 500;

/** All support chats of the user, in the server's order. */
const supportChatsQuery = queryOptions({
  queryKey: SUPPORT_CHATS_KEY,
  queryFn: async ({ signal }) => (await supportGetUserChats({ signal })).data.chats,
});

export const useSupportChats = () => useQuery(supportChatsQuery);

const countUnread = (chats: SupportChat[]) =>
  chats
    .filter((chat) => !chat.isDeleted)
    .reduce((sum, chat) => sum + (chat.unreadUserCount ?? 0), 0);

/** Unread messages of all support chats that are not deleted; 0 until they are known. */
export function useSupportUnreadTotal(): number {
  const { data: total = 0 } = useQuery({ ...supportChatsQuery, select: countUnread });
  return total;
}

/** Searches once the typing has paused; what was found before stays until the new result is there. */
export function useSupportChatSearch(text: string) {
  const search = useDebouncedValue(text.trim(), SETTLING_MS);
  const isSearching = search.length >= SUPPORT_SEARCH_MIN_LENGTH;
  const query = useQuery({
    queryKey: getSupportSearchUserChatsQueryKey({ search }),
    queryFn: async ({ signal }) =>
      (await supportSearchUserChats({ search }, { signal })).data.chats,
    enabled: isSearching,
    placeholderData: keepPreviousData,
  });
  return { search: query, isSearching };
}
