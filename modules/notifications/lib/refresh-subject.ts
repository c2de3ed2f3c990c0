import type { QueryClient } from '@tanstack/react-query';

import {
  type NotificationLink,
  readPayloadText,
} from '@/modules/notifications/lib/notification-payload';
import {
  getBalanceGetBalanceQueryKey,
  getBalanceGetTransactionsQueryKey,
} from '@/shared/api/generated/endpoints/balance/balance';
import { getReleaseGetUserReleasesQueryKey } from '@/shared/api/generated/endpoints/release/release';
import { getShopGetMyOrdersQueryKey } from '@/shared/api/generated/endpoints/shop/shop';

/** Chats hear their news from the event stream. */
const CHAT_TYPES = ['ticket_updated', 'direct_message', 'forum_reply'];

/** Where the news also stands, besides the entries that bear the id of its subject. */
function getListKeys(type: string) {
  if (type.startsWith('release_')) return [getReleaseGetUserReleasesQueryKey()];
  if (type === 'payment_received')
    return [getBalanceGetBalanceQueryKey(), getBalanceGetTransactionsQueryKey()];
  return type === 'order_status_changed' ? [getShopGetMyOrdersQueryKey()] : [];
}

/** The screen that a notification leads to may be in front already, with what was true before. */
export function refreshSubject(queryClient: QueryClient, link: NotificationLink): void {
  if (CHAT_TYPES.includes(link.type)) return;
  const id = readPayloadText(link, 'postId') ?? readPayloadText(link, 'storyId') ?? link.entityId;
  if (id) {
    void queryClient.invalidateQueries({
      predicate: ({ queryKey }) => JSON.stringify(queryKey).includes(id),
    });
  }
  for (const queryKey of getListKeys(link.type)) void queryClient.invalidateQueries({ queryKey });
}
