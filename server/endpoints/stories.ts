/*
 * Answers with the stories held in the shared state, the same for whichever account asks.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type * as Stories from '@/shared/api/generated/endpoints/stories/stories';

export const stories: EndpointsOf<typeof Stories> = {
  storiesGetActiveStories: get('/stories', ({ state }) => success(state.stories)),
};
