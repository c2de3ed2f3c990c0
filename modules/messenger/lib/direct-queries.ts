import { type QueryClient, queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import {
  DIRECT_UNREAD_KEY,
  getDirectConversationKey,
  getDirectListKey,
  getDirectThreadKey,
  listDirectConversations,
  listDirectThreadMessages,
  updateCachedConversation,
} from '@/modules/messenger/lib/direct-cache';
import { THREAD_PAGE_SIZE } from '@/modules/messenger/lib/thread-cache';
import { useLatestPageOnly } from '@/modules/messenger/lib/use-latest-page-only';
import {
  directGetConversationById,
  directGetConversationMessages,
  directGetUnreadCount,
  directGetUserConversations,
  directMarkConversationAsRead,
} from '@/shared/api/generated/endpoints/direct/direct';
import {
  getUserGetProfileQueryOptions,
  useUserGetProfile,
} from '@/shared/api/generated/endpoints/user/user';
import { usePagedList } from '@/shared/api/use-paged-list';

/** Null until the profile has loaded. */
export function useMyUserId(): string | null {
  const { data: id = null } = useUserGetProfile({ query: { select: ({ data }) => data.id } });
  return id;
}

/** For questions after a lost answer: the profile may not have been there at the press. */
export const loadMyUserId = async (cache: QueryClient): Promise<string> =>
  (await cache.ensureQueryData(getUserGetProfileQueryOptions())).data.id;

/** The conversations in the archive, or those outside of it. */
export const useDirectConversations = (archived: boolean) =>
  usePagedList({
    queryKey: getDirectListKey(archived),
    list: 'conversations',
    pageSize: 20,
    loadPage: async ({ page, limit, signal }) =>
      (await directGetUserConversations({ page, limit, archived }, { signal })).data,
    select: (pages) => listDirectConversations({ pages }),
  });

/** The number of unread direct messages. */
const directUnreadQuery = queryOptions({
  queryKey: DIRECT_UNREAD_KEY,
  queryFn: async ({ signal }) => (await directGetUnreadCount({ signal })).data.count,
});

/** Unread direct messages; 0 until they are known, and never asked for while the community is closed. */
export function useDirectUnreadCount(): number {
  const { isBlocked } = useCommunityAccess();
  const { data: count = 0 } = useQuery({ ...directUnreadQuery, enabled: !isBlocked });
  return isBlocked ? 0 : count;
}

export const useDirectConversation = (conversationId: string) =>
  useQuery({
    queryKey: getDirectConversationKey(conversationId),
    queryFn: async ({ signal }) =>
      (await directGetConversationById(conversationId, { signal })).data,
  });

/** The messages of a conversation, the oldest first. Whoever loads the latest ones has read them. */
export function useDirectThread(conversationId: string) {
  const cache = useQueryClient();
  const queryKey = getDirectThreadKey(conversationId);
  useLatestPageOnly(queryKey);

  const markRead = async () => {
    await directMarkConversationAsRead(conversationId).catch(() => undefined);
    updateCachedConversation(cache, { conversationId, patch: { unreadCount: 0 } });
    await cache.invalidateQueries({ queryKey: DIRECT_UNREAD_KEY });
  };

  return usePagedList({
    queryKey,
    list: 'messages',
    pageSize: THREAD_PAGE_SIZE,
    isOldestFirst: true,
    refetchOnMount: 'always',
    loadPage: async ({ page, limit, signal }) => {
      const { data } = await directGetConversationMessages(
        conversationId,
        { page, limit },
        { signal },
      );
      if (page === 1) void markRead();
      return data;
    },
    select: (pages) => listDirectThreadMessages({ pages }),
  });
}
