/*
 * Builds the navigation handlers for a post's author and mentions, leaving out those that may not
 * be used.
 */
import { useRouter } from 'expo-router';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import type { Post } from '@/modules/posts/lib/post';
import { getMentionedProfileHref, getProfileHref } from '@/modules/public-profile/lib/profile-href';

/** Where the people of a post lead; each is absent when it leads nowhere. */
export function usePostLinks({ kind, author }: Post) {
  const router = useRouter();
  const { isBlocked } = useCommunityAccess();
  // The slug is preferred to the id. Editorial posts, and authors with neither, give null and so
  // no openAuthor.
  const profile = kind === 'profile' ? (author.publicSlug ?? author.id) : null;

  return {
    openAuthor: profile ? () => router.push(getProfileHref(profile)) : undefined,
    openMention: isBlocked
      ? undefined
      : (handle: string) => router.push(getMentionedProfileHref(handle)),
  };
}
