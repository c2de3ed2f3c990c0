/*
 * Serves the knowledge articles, as a filtered and paginated list or one by one, along with their
 * tags. Articles come from a slice of the state that is filled by `seedArticles`, while the tags
 * are a constant list.
 */
import { paginate } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { includesText } from '@/server/core/includes-text';
import { Refusal } from '@/server/core/refusal';
import { createSlice } from '@/server/core/slices';
import { seedArticles, TAGS } from '@/server/knowledge/seed-articles';
import type * as Knowledge from '@/shared/api/generated/endpoints/knowledge/knowledge';

const getArticles = createSlice(seedArticles);

const endpoints: EndpointsOf<typeof Knowledge> = {
  // Before the articles: their ids stand in the same place.
  knowledgeGetAllTags: get('/knowledge/tags', () => TAGS),

  knowledgeFindAll: get('/knowledge', ({ state, query, request }) => {
    // Holds every value of a repeated `tags` parameter, or undefined if there is none, which turns
    // the tag filter off.
    const asked = request.queries('tags');
    // The text has to match and one asked tag is enough: `tags=money&tags=releases` finds articles
    // that have either.
    const found = getArticles(state).filter(
      ({ title, content, tags }) =>
        includesText(query.search, title, content) &&
        (!asked || tags.some(({ id }) => asked.includes(String(id)))),
    );
    return paginate('items', found, query);
  }),

  knowledgeFindOne: get('/knowledge/{id}', ({ state, path }) => {
    const article = getArticles(state).find(({ id }) => id === path.id);
    if (!article) throw new Refusal(404, 'Статья не найдена');
    return article;
  }),
};

export const knowledge = { endpoints } satisfies Family;
