import { queryOptions } from '@tanstack/react-query';

import {
  getStoriesGetActiveStoriesQueryKey,
  storiesGetActiveStories,
} from '@/shared/api/generated/endpoints/stories/stories';

/** The editorial stories, as the server sent them. */
export const activeStoriesQuery = queryOptions({
  queryKey: getStoriesGetActiveStoriesQueryKey(),
  queryFn: async ({ signal }) => (await storiesGetActiveStories({ signal })).data,
});
