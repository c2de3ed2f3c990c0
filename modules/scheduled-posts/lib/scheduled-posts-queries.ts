import { useScheduledPostsListOwn } from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';

/** The posts of the signed-in user that wait for their time. */
export const useScheduledPosts = () =>
  useScheduledPostsListOwn({ query: { select: ({ data }) => data } });
