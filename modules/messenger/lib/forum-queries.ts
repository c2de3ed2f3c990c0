import { type QueryClient, queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import {
  clearForumUnread,
  FORUMS_KEY,
  getForumThreadKey,
  getNextForumPage,
  listForumThreadMessages,
} from '@/modules/messenger/lib/forum-cache';
import { THREAD_PAGE_SIZE } from '@/modules/messenger/lib/thread-cache';
import { useLatestPageOnly } from '@/modules/messenger/lib/use-latest-page-only';
import {
  chatGetForumMessages,
  chatGetForums,
  chatMarkForumAsRead,
  type Forum,
} from '@/shared/api/generated/endpoints/chat/chat';
import { usePagedList } from '@/shared/api/use-paged-list';

const forumsQuery = queryOptions({
  queryKey: FORUMS_KEY,
  queryFn: ({ signal }) => chatGetForums({ signal }),
});

export const useForums = () => useQuery(forumsQuery);

/** Null while it isn't known, and for an id that no forum has. */
export function useForum(forumId: string): Forum | null {
  const { data: forum = null } = useQuery({
    ...forumsQuery,
    select: (forums) => forums.find(({ id }) => id === forumId) ?? null,
  });
  return forum;
}

const countUnread = (forums: Forum[]) =>
  forums.reduce((sum, { unreadCount }) => sum + (unreadCount ?? 0), 0);

/** Unread messages of all forums; 0 until they are known, and never asked for while the community is closed. */
export function useForumUnreadTotal(): number {
  const { isBlocked } = useCommunityAccess();
  const { data: total = 0 } = useQuery({
    ...forumsQuery,
    select: countUnread,
    enabled: !isBlocked,
  });
  return isBlocked ? 0 : total;
}

export async function markForumRead(cache: QueryClient, forumId: string): Promise<void> {
  await chatMarkForumAsRead(forumId).catch(() => undefined);
  clearForumUnread(cache, forumId);
}

/** The messages of a forum, the oldest first. Whoever loads the latest ones has read them. */
export function useForumThread(forumId: string) {
  const cache = useQueryClient();
  const queryKey = getForumThreadKey(forumId);
  useLatestPageOnly(queryKey);

  return usePagedList({
    queryKey,
    list: 'messages',
    pageSize: THREAD_PAGE_SIZE,
    isOldestFirst: true,
    refetchOnMount: 'always',
    loadPage: async ({ page, limit, signal }) => {
      const answer = await chatGetForumMessages(forumId, { page, limit }, { signal });
      if (page === 1) void markForumRead(cache, forumId);
      return answer;
    },
    getNextPage: getNextForumPage,
    select: (pages) => listForumThreadMessages({ pages }),
  });
}
