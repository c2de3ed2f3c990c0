/*
 * Supplies news to the screens as a feed loaded in pages and as one article by its id.
 */
import {
  getNewsGetNewsQueryKey,
  newsGetNews,
  useNewsGetArticle,
} from '@/shared/api/generated/endpoints/news/news';
import { usePagedList } from '@/shared/api/use-paged-list';
import { joinCopies } from '@/shared/lib/join-copies';

/**
 * Part of the feed's query key as well as its page size, so a changed value also starts a separate
 * cache entry.
 */
export const NEWS_PAGE_SIZE = 20;

/** The latest first. */
export const useNewsFeed = () =>
  usePagedList({
    queryKey: [...getNewsGetNewsQueryKey({ limit: NEWS_PAGE_SIZE }), 'feed'],
    list: 'articles',
    pageSize: NEWS_PAGE_SIZE,
    loadPage: ({ page, limit, signal }) => newsGetNews({ page, limit }, { signal }),
    select: (pages) => joinCopies(pages.flatMap(({ articles }) => articles)),
  });

export const useNewsArticle = (newsId: string) =>
  useNewsGetArticle(newsId, { query: { select: ({ data }) => data.article } });
