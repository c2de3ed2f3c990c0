import type { ApiEnvelope, NumberedPage, PaginatedList } from '@/shared/api/envelope';

export const success = <Data>(data: Data): ApiEnvelope<Data> => ({ success: true, data });

type PageQuery = { page?: string; limit?: string };

function cutPage<Item>(items: readonly Item[], query: PageQuery) {
  const page = Number(query.page ?? 1);
  const limit = Number(query.limit ?? 20);
  return {
    items: items.slice((page - 1) * limit, page * limit),
    page,
    pages: Math.ceil(items.length / limit),
  };
}

/** The page of the list that the query's `page` and `limit` ask for, under the list's own name. */
export function paginate<const Name extends string, Item>(
  name: Name,
  list: readonly Item[],
  query: PageQuery,
): PaginatedList<Name, Item> {
  const { items, page, pages } = cutPage(list, query);
  return {
    [name]: items,
    pagination: { page, pages, total: list.length },
  } as PaginatedList<Name, Item>;
}

/** The same for the lists that count their pages beside their items. */
export function numberPage<const Name extends string, Item>(
  name: Name,
  list: readonly Item[],
  query: PageQuery,
): NumberedPage<Name, Item> {
  const { items, page, pages } = cutPage(list, query);
  return { [name]: items, page, totalPages: pages } as NumberedPage<Name, Item>;
}
