/*
 * Pairs each mention query with its request line; `dj.mix` shows that a dot in a handle stays
 * unescaped.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'mentionsGetMentionedProfile',
    sends: 'GET /mentions/profile?handle=dj.mix',
    params: { handle: 'dj.mix' },
  },
  { name: 'mentionsSearchUsers', sends: 'GET /mentions/search?any=1', params: { any: 1 } },
  { name: 'mentionsGetMyMentions', sends: 'GET /mentions/my?any=1', params: { any: 1 } },
];
