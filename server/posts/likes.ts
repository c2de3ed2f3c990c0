/*
 * Keeps likes as a bare number plus a set of person ids and sums them up for one viewer. Toggling
 * changes the given record in place.
 */
import type { Person } from '@/server/people/person';
import type { LikeToggleResult } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

/** Who likes something; of most in the seeds only the number is known. */
export type Likes = { unnamed: number; personIds: Set<string> };

export const seedLikes = (unnamed = 0, ...personIds: string[]): Likes => ({
  unnamed,
  personIds: new Set(personIds),
});

export const describeLikes = ({ unnamed, personIds }: Likes, { profile }: Person) => ({
  likesCount: unnamed + personIds.size,
  isLiked: personIds.has(profile.id),
});

export function toggleLike(likes: Likes, me: Person): LikeToggleResult {
  const { personIds } = likes;
  // Set.delete returns false for an absent id, so one call both tests and removes.
  if (!personIds.delete(me.profile.id)) personIds.add(me.profile.id);
  const { isLiked, likesCount } = describeLikes(likes, me);
  return { liked: isLiked, likesCount };
}
