import { useProfilePostsGetMySmartLinks } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

/** The published smart links of the signed-in user. */
export const useMySmartLinks = () =>
  useProfilePostsGetMySmartLinks({ query: { select: ({ data }) => data } });
