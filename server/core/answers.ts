import type { ApiEnvelope, PaginatedList } from '@/shared/api/envelope';

export const success = <Data>(data: Data): ApiEnvelope<Data> => ({ success: true, data });

/** The page of the list that the query's `page` and `limit` ask for, under the list's own name. */
export function paginate<const Name extends string, Item>(
  name: Name,
  items: readonly Item[],
  query: { page?: string; limit?: string },
): PaginatedList<Name, Item> {
  const page = Number(query.page ?? 1);
  const limit = Number(query.limit ?? 20);
  return {
    [name]: items.slice((page - 1) * limit, page * limit),
    pagination: { page, pages: Math.ceil(items.length / limit), total: items.length },
  } as PaginatedList<Name, Item>;
}
