/*
 * Serves two searches over the state: one goes through the news here, the other is handed to
 * searchMusic. Both turn the query's limit into a number at this point, so the code behind them
 * can slice with it directly.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { includesText } from '@/server/core/includes-text';
import { getNews } from '@/server/news/news';
import { searchMusic } from '@/server/search/search-music';
import type * as Search from '@/shared/api/generated/endpoints/search/search';
import type * as Showcase from '@/shared/api/generated/endpoints/showcase/showcase';

const endpoints: EndpointsOf<typeof Search> & EndpointsOf<typeof Showcase> = {
  searchGlobalSearch: get('/search/global', ({ state, query }) => {
    // A match in either the title or the content is enough. The whole list of matches is built
    // before the limit cuts it, so the first matches in the order of getNews are kept.
    const results = getNews(state)
      .filter(({ title, content }) => includesText(query.q, title, content))
      .map(({ id, title, content }) => ({
        type: 'news',
        id: String(id),
        title,
        description: content,
      }));
    return success({ results: results.slice(0, Number(query.limit)) });
  }),

  showcaseSearch: get('/showcase/search', ({ state, query }) =>
    success(searchMusic(state, query.q, Number(query.limit))),
  ),
};

export const search = { endpoints } satisfies Family;
