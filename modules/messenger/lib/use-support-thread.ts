/*
 * Loads a support chat page by page under the key that sending and realtime events also write to,
 * so their changes show up here without a new request.
 */
import { useQueryClient } from '@tanstack/react-query';

import {
  getSupportThreadKey,
  listThreadMessages,
  updateCachedChat,
} from '@/modules/messenger/lib/support-cache';
import { THREAD_PAGE_SIZE } from '@/modules/messenger/lib/thread-cache';
import { useLatestPageOnly } from '@/modules/messenger/lib/use-latest-page-only';
import { supportGetChatMessages } from '@/shared/api/generated/endpoints/support/support';
import { usePagedList } from '@/shared/api/use-paged-list';

/** The messages of a support chat, the oldest first. The server marks the chat read by itself. */
export function useSupportThread(chatId: string) {
  const cache = useQueryClient();
  const queryKey = getSupportThreadKey(chatId);
  useLatestPageOnly(queryKey);

  return usePagedList({
    queryKey,
    list: 'messages',
    pageSize: THREAD_PAGE_SIZE,
    isOldestFirst: true,
    refetchOnMount: 'always',
    loadPage: async ({ page, limit, signal }) => {
      const { data } = await supportGetChatMessages({ chatId, page, limit }, { signal });
      // Page 1 holds the latest messages, so loading it clears the chat's unread count in the
      // cached list; loading page 2 or later leaves the count alone.
      if (page === 1) updateCachedChat(cache, { chatId, patch: { unreadUserCount: 0 } });
      return data;
    },
    select: (pages) => listThreadMessages({ pages }),
  });
}
