/*
 * Defines the global search query, which sends the text and a limit and gets back an object with
 * `results`.
 */
import { record } from '@/shared/api/promised-answer';
import { defineQuery, type } from '@/shared/api/rest-operation';

export type GlobalSearchResult = {
  /** "news"; the other kinds are found by searches of their own. */
  type: string;
  id: string;
  title: string;
  /** HTML. */
  description?: string | null;
};

/**
 * Both parameters are required by the type; the path names the `id` of the results.
 */
export const {
  getUrl: getSearchGlobalSearchUrl,
  request: searchGlobalSearch,
  getQueryKey: getSearchGlobalSearchQueryKey,
  getQueryOptions: getSearchGlobalSearchQueryOptions,
  useOperation: useSearchGlobalSearch,
} = defineQuery('/search/global', {
  answer: record<{ results: GlobalSearchResult[] }>('results[].id'),
  params: type<{ q: string; limit: number }>(),
});
