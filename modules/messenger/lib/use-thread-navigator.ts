import { useEffect, useState } from 'react';

import { groupIntoRuns, type RunMember, type ThreadEntry } from '@/modules/messenger/lib/chat-time';
import { createThreadScroller, type ThreadScroller } from '@/modules/messenger/lib/thread-scroller';
import { useNextPage } from '@/shared/api/use-next-page';
import type { PagedQuery } from '@/shared/api/use-paged-list';
import { useToday } from '@/shared/lib/use-current-time';

type ThreadNavigatorOptions<Item> = {
  /** The oldest first. */
  messages: readonly Item[];
  /** The same function at every call. */
  describe: (message: Item) => RunMember;
  /** The paged thread: its next page is the next older one. */
  pager: PagedQuery<Item[]>;
};

/** Its functions stay the same, so that no message is drawn again for them. */
export type ThreadNavigator<Item> = ThreadScroller<Item> & {
  /** The rows of the thread, the newest first. */
  entries: ThreadEntry<Item>[];
  /** The message that the user was just led to. */
  highlightedId: string | null;
};

export function useThreadNavigator<Item extends { id: string }>({
  messages,
  describe,
  pager,
}: ThreadNavigatorOptions<Item>): ThreadNavigator<Item> {
  const [highlightedId, setHighlightedId] = useState<string | null>(null);
  const [{ update, ...scroller }] = useState(() => createThreadScroller<Item>(setHighlightedId));
  const now = useToday();
  const entries = groupIntoRuns(messages, { describe, now }).reverse();
  const askForOlder = useNextPage(pager, entries.length > 0);

  useEffect(() => update({ entries, pager, askForOlder }));

  return { ...scroller, entries, highlightedId };
}
