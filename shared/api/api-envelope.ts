/** The wrapper of most answers. */
export type ApiEnvelope<Data> = { success: boolean; data: Data };

/** A page counted from 1, its list under a name of its own; the last is number `totalPages`. */
export type NumberedPage<Name extends string, Item> = { [Key in Name]: Item[] } & {
  page: number;
  totalPages: number;
};

export type Pagination = { page: number; pages: number; total: number };

/** A page counted from 1, its list under a name of its own; the last is number `pagination.pages`. */
export type PaginatedList<Name extends string, Item> = { [Key in Name]: Item[] } & {
  pagination: Pagination;
};
