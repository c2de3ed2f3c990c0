import type { InfiniteData, QueryClient, QueryKey } from '@tanstack/react-query';

import type { ApiEnvelope } from '@/shared/api/envelope';
import type { PostCommentsPage } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

type Answer = ApiEnvelope<PostCommentsPage>;

/**
 * Loads the last page of a discussion and all before it that the cache lacks: at once, as a long
 * discussion takes too long page by page.
 */
export async function loadToEnd(
  client: QueryClient,
  queryKey: QueryKey,
  load: (page: number) => Promise<Answer>,
): Promise<void> {
  const known = client.getQueryData<InfiniteData<Answer>>(queryKey)?.pages.length;
  if (!known) return;
  const lastKnown = await load(known);
  const missing = Math.max(0, lastKnown.data.totalPages - known);
  const others = await Promise.all(
    Array.from({ length: missing }, (_, index) => load(known + 1 + index)),
  );
  // A page that is on its way would take the place of these.
  await client.cancelQueries({ queryKey, exact: true });
  client.setQueryData<InfiniteData<Answer>>(queryKey, (held) => {
    const pages = [...(held?.pages.slice(0, known - 1) ?? []), lastKnown, ...others];
    return { pages, pageParams: pages.map((_, index) => index + 1) };
  });
}
