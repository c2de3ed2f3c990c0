import type { ApiEnvelope } from '@/shared/api/envelope';
import { defineQuery, type } from '@/shared/api/rest-operation';

export type GlobalSearchResult = {
  /** "news"; the other kinds are found by searches of their own. */
  type: string;
  id: string;
  title: string;
  /** HTML. */
  description?: string | null;
};

export const {
  getUrl: getSearchGlobalSearchUrl,
  request: searchGlobalSearch,
  getQueryKey: getSearchGlobalSearchQueryKey,
  getQueryOptions: getSearchGlobalSearchQueryOptions,
  useOperation: useSearchGlobalSearch,
} = defineQuery('/search/global', {
  answer: type<ApiEnvelope<{ results: GlobalSearchResult[] }>>(),
  params: type<{ q: string; limit: number }>(),
});
