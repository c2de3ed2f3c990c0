import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { createSlice } from '@/server/core/slices';
import { seedStories } from '@/server/stories/seed-stories';
import type * as Stories from '@/shared/api/generated/endpoints/stories/stories';

const getStories = createSlice(seedStories);

const endpoints: EndpointsOf<typeof Stories> = {
  storiesGetActiveStories: get('/stories', ({ state }) => success(getStories(state))),
};

export const stories = { endpoints } satisfies Family;
