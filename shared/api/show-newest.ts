import type { InfiniteData, QueryClient, QueryKey } from '@tanstack/react-query';

import { readId, readRecords, replaceRecords } from '@/shared/api/paged-answer';
import { patchQuery } from '@/shared/api/patch-queries';

/**
 * Shows the newest page of a conversation that loads again before its older pages have come, of which
 * there may be many. If more is new than one page holds, some is missing between: then it waits for them.
 */
export function showNewest<Answer>(
  client: QueryClient,
  queryKey: QueryKey,
  list: string,
  answer: Answer,
): void {
  const query = client.getQueryCache().find({ queryKey, exact: true });
  if (!query) return;

  const records = readRecords(answer, list);
  const ids = new Set(records.map(readId));
  patchQuery<InfiniteData<Answer, number>>(client, query, (held) => {
    const known = readRecords(held.pages[0], list);
    const isNewest = known.map((record) => ids.has(readId(record)));
    if (!isNewest.includes(true)) return held;
    const older = known.slice(0, isNewest.indexOf(true));
    // They arrived while the page was on its way.
    const newer = known.slice(isNewest.lastIndexOf(true) + 1);
    const page = replaceRecords(answer, list, [...older, ...records, ...newer]);
    return { ...held, pages: [page, ...held.pages.slice(1)] };
  });
}
