/*
 * Answers with one page of the posts held in the shared state, the same list whichever account
 * asks.
 */
import { numberPage, success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type * as EcosystemPosts from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';

export const ecosystemPosts: EndpointsOf<typeof EcosystemPosts> = {
  ecosystemPostsFindAll: get('/ecosystem-posts', ({ state, query }) =>
    success(numberPage('posts', state.ecosystemPosts, query)),
  ),
};
