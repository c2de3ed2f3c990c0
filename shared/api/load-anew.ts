import type { FetchQueryOptions, QueryClient, QueryKey } from '@tanstack/react-query';

/** What the server has now: a load that began earlier may bring an older state. */
export async function loadAnew<Answer, Failure, Key extends QueryKey>(
  client: QueryClient,
  options: FetchQueryOptions<Answer, Failure, Answer, Key>,
): Promise<Answer> {
  const filters = { queryKey: options.queryKey, exact: true };
  await client.cancelQueries(filters);
  // If this load fails, the next screen that shows the record tries again.
  await client.invalidateQueries({ ...filters, refetchType: 'none' });
  return client.fetchQuery(options);
}
