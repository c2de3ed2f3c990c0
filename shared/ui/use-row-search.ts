import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useState } from 'react';

import type { PagedListState } from '@/shared/api/use-paged-list';
import { createRowSearch, type SoughtRow } from '@/shared/lib/row-search';

const LIT_MS = 2000;
/** How often a row is looked for again that has moved on the way to it. */
const MAX_MOVES = 5;

type RowSearchOptions<Row> = {
  list: PagedListState;
  /** The keys of all rows. */
  keys: readonly string[];
  /** The one that `PagedList` has. */
  scroller: RefObject<FlashListRef<Row> | null>;
  /** Where in the window the row comes to stand, from 0 at the top to 1 at the bottom. */
  viewPosition?: number;
  /** Opens what hides a row that has been loaded; false when nothing does. */
  reveal?: (key: string) => boolean;
};

/** Leads to a row of a `PagedList`, and lights it up for a moment: pages load until it is there. */
export function useRowSearch<Row>({
  list,
  keys,
  scroller,
  viewPosition = 0.5,
  reveal,
}: RowSearchOptions<Row>): { litKey: string | null; showRow: (key: string) => void } {
  const [row, setRow] = useState<SoughtRow | null>(null);
  const [search] = useState(() =>
    createRowSearch({
      scrollTo: async (findIndex) => {
        for (let moves = 0, index = findIndex(); index >= 0 && moves < MAX_MOVES; moves++) {
          await scroller.current?.scrollToIndex({ index, animated: true, viewPosition });
          const newIndex = findIndex();
          if (newIndex === index) return;
          index = newIndex;
        }
      },
      onChange: setRow,
      duration: LIT_MS,
    }),
  );

  useEffect(() => search.update({ keys, pages: list, reveal }));

  return { litKey: row?.isReached ? row.key : null, showRow: search.show };
}
