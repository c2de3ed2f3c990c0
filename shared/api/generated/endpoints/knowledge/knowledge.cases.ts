/*
 * Pairs each knowledge operation with the request line it stands for, matched by `name` to the
 * request exports of `knowledge.ts`.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * The first case pins how a list is written: `tags: ['a', 'b']` becomes `tags=a&tags=b`, one key
 * per element, placed between `sort` and `page` as in `params`.
 */
export const cases: OperationCase[] = [
  {
    name: 'knowledgeFindAll',
    sends: 'GET /knowledge?limit=12&sort=desc&tags=a&tags=b&page=2',
    params: { limit: 12, sort: 'desc', tags: ['a', 'b'], page: 2 },
  },
  { name: 'knowledgeFindOne', sends: 'GET /knowledge/{id}' },
  { name: 'knowledgeGetAllTags', sends: 'GET /knowledge/tags' },
  { name: 'knowledgeGetCategories', sends: 'GET /knowledge/categories' },
  { name: 'knowledgeCreate', sends: 'POST /knowledge', data: { any: 1 } },
  { name: 'knowledgeUpdate', sends: 'PATCH /knowledge/{id}', data: { any: 1 } },
  { name: 'knowledgeRemove', sends: 'DELETE /knowledge/{id}' },
  { name: 'knowledgeCreateTag', sends: 'POST /knowledge/tags', data: { any: 1 } },
  { name: 'knowledgeUpdateTag', sends: 'PATCH /knowledge/tags/{id}', data: { any: 1 } },
  { name: 'knowledgeRemoveTag', sends: 'DELETE /knowledge/tags/{id}' },
];
