/*
 * Holds the global search case, whose Cyrillic `q` is percent-encoded as UTF-8.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'searchGlobalSearch',
    sends: 'GET /search/global?q=%D0%B4%D0%BE%D0%BC&limit=20',
    params: { q: 'дом', limit: 20 },
  },
];
