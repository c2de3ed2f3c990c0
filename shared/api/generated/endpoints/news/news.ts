/*
 * Declares the REST operations for news: typed reads for the list and the single article, an
 * untyped category read, and three mutations that declare no answer.
 */
import type { NumberedPage } from '@/shared/api/envelope';
import { page, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

export type NewsArticle = {
  /**
   * Can be a string or a number, so compare ids only after bringing them to one type.
   */
  id: string | number;
  title: string;
  /** HTML. */
  content: string;
  dateCreated: string;
};

/**
 * Names the text and date of each article besides its id, so these fields are expected in the list
 * itself. `title` is in the type but not among the paths.
 */
export const {
  getUrl: getNewsGetNewsUrl,
  request: newsGetNews,
  getQueryKey: getNewsGetNewsQueryKey,
  getQueryOptions: getNewsGetNewsQueryOptions,
  useOperation: useNewsGetNews,
} = defineQuery('/news', {
  answer: page<NumberedPage<'articles', NewsArticle>>(
    'articles[].id',
    'articles[].content',
    'articles[].dateCreated',
  ),
  params: type<{ page?: number; limit?: number }>(),
});

/**
 * The article sits one level down, under `article`, so the paths are `article.id` and
 * `article.content`; reading `content` straight from the record would fail to compile.
 */
export const {
  getUrl: getNewsGetArticleUrl,
  request: newsGetArticle,
  getQueryKey: getNewsGetArticleQueryKey,
  getQueryOptions: getNewsGetArticleQueryOptions,
  useOperation: useNewsGetArticle,
} = defineQuery('/news/{articleId}', {
  answer: record<{ article: NewsArticle }>('article.id', 'article.content'),
});

/**
 * The extra `list` segment keeps this path distinct from `/news/{articleId}`, whatever the id is.
 */
export const {
  getUrl: getNewsGetCategoriesUrl,
  request: newsGetCategories,
  getQueryKey: getNewsGetCategoriesQueryKey,
  getQueryOptions: getNewsGetCategoriesQueryOptions,
  useOperation: useNewsGetCategories,
} = defineQuery('/news/categories/list');

export const {
  getUrl: getNewsCreateArticleUrl,
  request: newsCreateArticle,
  getMutationKey: getNewsCreateArticleMutationKey,
  getMutationOptions: getNewsCreateArticleMutationOptions,
  useOperation: useNewsCreateArticle,
} = defineMutation('newsCreateArticle', 'POST', '/news', { body: type<object>() });

/**
 * The body is an open `object`, so the compiler does not report an article field that was left
 * out.
 */
export const {
  getUrl: getNewsUpdateArticleUrl,
  request: newsUpdateArticle,
  getMutationKey: getNewsUpdateArticleMutationKey,
  getMutationOptions: getNewsUpdateArticleMutationOptions,
  useOperation: useNewsUpdateArticle,
} = defineMutation('newsUpdateArticle', 'PUT', '/news/{articleId}', { body: type<object>() });

export const {
  getUrl: getNewsDeleteArticleUrl,
  request: newsDeleteArticle,
  getMutationKey: getNewsDeleteArticleMutationKey,
  getMutationOptions: getNewsDeleteArticleMutationOptions,
  useOperation: useNewsDeleteArticle,
} = defineMutation('newsDeleteArticle', 'DELETE', '/news/{articleId}');
