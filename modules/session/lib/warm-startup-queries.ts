import type { QueryClient } from '@tanstack/react-query';

import { prefetchOverview } from '@/modules/overview/lib/overview-queries';
import { getUserGetProfileQueryOptions } from '@/shared/api/generated/endpoints/user/user';

/** Starts what the first signed-in screens ask for; they join the fetches already under way. */
export function warmStartupQueries(queryClient: QueryClient): void {
  void queryClient.prefetchQuery(getUserGetProfileQueryOptions());
  prefetchOverview(queryClient);
}
