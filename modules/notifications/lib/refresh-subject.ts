import type { QueryClient, QueryKey } from '@tanstack/react-query';

import {
  type NotificationLink,
  readPayloadText,
} from '@/modules/notifications/lib/notification-payload';
import { SMART_LINKS_KEY } from '@/modules/smart-links/lib/smart-links-key';
import {
  getBalanceGetBalanceQueryKey,
  getBalanceGetTransactionsQueryKey,
} from '@/shared/api/generated/endpoints/balance/balance';
import { getPromoOverviewQueryKey } from '@/shared/api/generated/endpoints/promo/promo';
import { getReleaseGetUserReleasesQueryKey } from '@/shared/api/generated/endpoints/release/release';
import { getReleaseProfilesListRequestsQueryKey } from '@/shared/api/generated/endpoints/release-profiles/release-profiles';
import { getShopGetMyOrdersQueryKey } from '@/shared/api/generated/endpoints/shop/shop';

const RELEASES = [getReleaseGetUserReleasesQueryKey()];
const MONEY = [getBalanceGetBalanceQueryKey(), getBalanceGetTransactionsQueryKey()];

/** Where the news also stands, besides the entries that bear the id of its subject. */
const LIST_KEYS: ReadonlyMap<string, QueryKey[]> = new Map([
  ['release_approved', RELEASES],
  ['release_rejected', RELEASES],
  ['release_status_changed', RELEASES],
  ['release_artist_request', [getReleaseProfilesListRequestsQueryKey()]],
  ['smartlink_updated', [SMART_LINKS_KEY]],
  ['payment_received', MONEY],
  ['balance_update', MONEY],
  ['order_status_changed', [getShopGetMyOrdersQueryKey()]],
  ['system_notice', [getPromoOverviewQueryKey()]],
]);

/** Chats hear their news from the event stream. */
const CHAT_TYPES = ['ticket_updated', 'direct_message', 'forum_reply'];

/** What a notification speaks of may be on screen or in memory, with what was true before. */
export function refreshSubject(queryClient: QueryClient, link: NotificationLink): void {
  if (CHAT_TYPES.includes(link.type)) return;
  const id = readPayloadText(link, 'postId') ?? readPayloadText(link, 'storyId') ?? link.entityId;
  if (id) {
    void queryClient.invalidateQueries({ predicate: ({ queryHash }) => queryHash.includes(id) });
  }
  for (const queryKey of LIST_KEYS.get(link.type) ?? []) {
    void queryClient.invalidateQueries({ queryKey });
  }
}
