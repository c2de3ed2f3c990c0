/*
 * Answers with the number of unread messages summed over the caller's conversations; one without
 * an unreadCount adds 0.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type * as Direct from '@/shared/api/generated/endpoints/direct/direct';

export const direct: EndpointsOf<typeof Direct> = {
  directGetUnreadCount: get('/direct/unread-count', ({ account }) =>
    success({
      count: account.conversations.reduce((sum, { unreadCount = 0 }) => sum + unreadCount, 0),
    }),
  ),
};
