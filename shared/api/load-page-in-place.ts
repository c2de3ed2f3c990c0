import type { InfiniteData } from '@tanstack/react-query';

import { readExtent, readId, readRecords, replaceRecords } from '@/shared/api/paged-answer';

type PageLoad<Answer> = {
  load: (page: number) => Promise<Answer>;
  page: number;
  pageSize: number;
  list: string;
  /** The pages that the cache holds. */
  held: InfiniteData<Answer, number> | undefined;
  isOldestFirst: boolean;
};

/**
 * Loads a page. Where records have left the pages before it, the server has moved the first ones of
 * this page onto those: they are fetched from there, or nobody would see them.
 */
export async function loadPageInPlace<Answer>({
  load,
  page,
  pageSize,
  list,
  held,
  isOldestFirst,
}: PageLoad<Answer>): Promise<Answer> {
  const answer = await load(page);
  const records = readRecords(answer, list);
  if (!held || held.pageParams.includes(page)) return answer;

  const heldRecords = held.pages.flatMap((other) => readRecords(other, list));
  const hasShrunk =
    heldRecords.length < held.pages.length * pageSize ||
    readExtent(answer) < readExtent(held.pages.at(-1));
  if (!hasShrunk) return answer;

  const known = new Set([...heldRecords, ...records].map(readId));
  let missed: unknown[] = [];
  for (let earlier = page - 1; earlier > 0; earlier--) {
    const copy = readRecords(await load(earlier), list);
    const isKnown = copy.map((record) => known.has(readId(record)));
    // What stands on the other side of the known ones is newer than the list.
    const moved = isOldestFirst
      ? copy.slice(0, isKnown.includes(true) ? isKnown.indexOf(true) : undefined)
      : copy.slice(isKnown.lastIndexOf(true) + 1);
    missed = isOldestFirst ? [...missed, ...moved] : [...moved, ...missed];
    if (isKnown.includes(true)) break;
  }
  const whole = isOldestFirst ? [...records, ...missed] : [...missed, ...records];
  return replaceRecords(answer, list, whole);
}
