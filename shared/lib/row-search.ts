import type { PagedListState } from '@/shared/api/use-paged-list';

export type SearchedPages = Pick<
  PagedListState,
  | 'isPending'
  | 'isError'
  | 'isReloading'
  | 'isFetchingNextPage'
  | 'hasNextPage'
  | 'isFetchNextPageError'
  | 'fetchNextPage'
>;

/** What a search knows of its list now. */
type SearchedList = {
  /** The keys of its rows, in their order. */
  keys: readonly string[];
  pages: SearchedPages;
  /** Opens what hides a row that has been loaded; false when nothing does. */
  reveal?: (key: string) => boolean;
};

/** The row that somebody is led to. */
export type SoughtRow = { key: string; isReached: boolean };

type RowSearchOptions = {
  /** Ends once the row is in view. It may move or go on the way: then it stands at another index, or at -1. */
  scrollTo: (findIndex: () => number) => Promise<void>;
  /** Told of the row as soon as it is there, when it is reached, and when it needn't stand out any more. */
  onChange: (row: SoughtRow | null) => void;
  /** How long it stands out. */
  duration: number;
  /** How many pages one search may load. */
  pageBudget?: number;
};

/** Leads to a row of a list, which may have to load it first. A row that is nowhere ends the search. */
export function createRowSearch({
  scrollTo,
  onChange,
  duration,
  pageBudget = Infinity,
}: RowSearchOptions) {
  let list: SearchedList | null = null;
  let wanted: { key: string; pagesLeft: number } | null = null;
  let current: symbol | null = null;

  const lead = async (key: string) => {
    const search = Symbol(key);
    current = search;
    onChange({ key, isReached: false });
    await scrollTo(() => (current === search ? (list?.keys.indexOf(key) ?? -1) : -1));
    if (current !== search) return;
    onChange({ key, isReached: true });
    setTimeout(() => {
      if (current === search) onChange(null);
    }, duration);
  };

  const proceed = () => {
    if (!wanted || !list) return;
    const { key } = wanted;
    const { isPending, isError, isReloading, isFetchingNextPage, ...pages } = list.pages;
    const hasNothing = isError && list.keys.length === 0;
    if (list.keys.includes(key)) {
      wanted = null;
      void lead(key);
    } else if (isPending || hasNothing || isReloading || isFetchingNextPage || list.reveal?.(key)) {
      // The list will tell of its new rows.
    } else if (pages.hasNextPage && !pages.isFetchNextPageError && wanted.pagesLeft > 0) {
      wanted.pagesLeft -= 1;
      pages.fetchNextPage();
    } else {
      wanted = null;
    }
  };

  return {
    /** To be called after each change of the list. */
    update: (newList: SearchedList) => {
      list = newList;
      proceed();
    },
    show: (key: string) => {
      wanted = { key, pagesLeft: pageBudget };
      proceed();
    },
    /** For whoever goes elsewhere meanwhile. */
    giveUp: () => {
      wanted = null;
      current = null;
      onChange(null);
    },
  };
}
