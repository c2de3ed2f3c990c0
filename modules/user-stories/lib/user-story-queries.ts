import { toUserStoryGroup } from '@/modules/user-stories/lib/user-story-mappers';
import { useUserStoriesGetFeed } from '@/shared/api/generated/endpoints/user-stories/user-stories';

/** The stories of all members, by their authors. */
export const useUserStoryGroups = () =>
  useUserStoriesGetFeed({ query: { select: ({ data }) => data.map(toUserStoryGroup) } });
