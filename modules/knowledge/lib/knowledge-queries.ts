/*
 * Holds the queries for the article list, the tags and a single article. The list is paged and
 * newly keyed for each tag filter, while the other two pass straight on to the generated hooks.
 */
import {
  getKnowledgeFindAllQueryKey,
  knowledgeFindAll,
  type KnowledgeParams,
  type KnowledgeTag,
  useKnowledgeFindOne,
  useKnowledgeGetAllTags,
} from '@/shared/api/generated/endpoints/knowledge/knowledge';
import { usePagedList } from '@/shared/api/use-paged-list';

const PAGE_SIZE = 12;

/** All articles, or those with that tag. One that two pages hold is listed twice. */
export function useKnowledgeArticles(tagId: KnowledgeTag['id'] | null) {
  // These parameters also form the query key, so each tag has its own cached list. The page number
  // is added only in loadPage and stays out of the key.
  const params: KnowledgeParams = {
    limit: PAGE_SIZE,
    sort: 'desc',
    ...(tagId !== null && { tags: [tagId] }),
  };
  return usePagedList({
    queryKey: getKnowledgeFindAllQueryKey(params),
    list: 'items',
    pageSize: PAGE_SIZE,
    loadPage: ({ page, signal }) => knowledgeFindAll({ ...params, page }, { signal }),
    // The total comes from the last page loaded, and is 0 before there is one.
    select: (pages) => ({
      articles: pages.flatMap(({ items }) => items),
      total: pages.at(-1)?.pagination.total ?? 0,
    }),
  });
}

export const useKnowledgeTags = () => useKnowledgeGetAllTags();

export const useKnowledgeArticle = (articleId: string) => useKnowledgeFindOne(articleId);
