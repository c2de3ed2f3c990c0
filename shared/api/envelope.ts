/** The wrapper of most answers. */
export type ApiEnvelope<Data> = { success: boolean; data: Data };

export type Pagination = { page: number; pages: number; total: number };

/** One page of a list under its own name; the next one exists while `page` < `pages`. */
export type PaginatedList<Name extends string, Item> = Record<Name, Item[]> & {
  pagination: Pagination;
};

/** One page of a list whose server counts its pages; the next one exists while `page` < `totalPages`. */
export type NumberedPage<Name extends string, Item> = Record<Name, Item[]> & {
  page: number;
  totalPages: number;
};

/** The list that an answer carries; an answer without one counts as empty. */
export const readList = <Item>(answer: ApiEnvelope<Item[] | undefined> | undefined): Item[] =>
  (answer?.success && answer.data) || [];
