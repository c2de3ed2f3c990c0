/*
 * Serves news articles, as a numbered page or singly by id. Both routes read the same slice of the
 * state, which begins with the seeded articles; nothing here changes it.
 */
import { numberPage, success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import { createSlice } from '@/server/core/slices';
import { seedNews } from '@/server/news/seed-news';
import type * as News from '@/shared/api/generated/endpoints/news/news';

export const getNews = createSlice(seedNews);

const endpoints: EndpointsOf<typeof News> = {
  newsGetNews: get('/news', ({ state, query }) =>
    success(numberPage('articles', getNews(state), query)),
  ),

  newsGetArticle: get('/news/{articleId}', ({ state, path }) => {
    // The path part is a string, so the id is turned into one: 7 matches "7" but not "07".
    const article = getNews(state).find(({ id }) => String(id) === path.articleId);
    if (!article) throw new Refusal(404, 'Новость не найдена');
    return success({ article });
  }),
};

export const news = { endpoints } satisfies Family;
