/*
 * Pairs each news operation with its request line. The article placeholder is `{articleId}`, and
 * an update is sent with `PUT`, not `PATCH`.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'newsGetNews', sends: 'GET /news?page=2&limit=20', params: { page: 2, limit: 20 } },
  { name: 'newsGetArticle', sends: 'GET /news/{articleId}' },
  { name: 'newsGetCategories', sends: 'GET /news/categories/list' },
  { name: 'newsCreateArticle', sends: 'POST /news', data: { any: 1 } },
  { name: 'newsUpdateArticle', sends: 'PUT /news/{articleId}', data: { any: 1 } },
  { name: 'newsDeleteArticle', sends: 'DELETE /news/{articleId}' },
];
