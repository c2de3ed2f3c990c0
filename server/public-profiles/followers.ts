/*
 * Keeps who follows each person, and tells how a given viewer stands to them. The count adds up
 * the followers known only by number and the ids in the set.
 */
import { createPersonalSlice } from '@/server/core/slices';
import type { Person } from '@/server/people/person';
import type { FollowResult } from '@/shared/api/generated/endpoints/public-profile/public-profile';

/** Who follows somebody; of most in the seeds only the number is known. */
type Followers = { unnamed: number; personIds: Set<string> };

export const getFollowers = createPersonalSlice<Followers>(
  () => ({ unnamed: 0, personIds: new Set() }),
  {
    artist: () => ({ unnamed: 961, personIds: new Set(['sonya', 'mint']) }),
    mint: () => ({ unnamed: 4210, personIds: new Set(['sonya']) }),
    sonya: () => ({ personIds: new Set(['artist']) }),
  },
);

export function describeFollowing(followed: Person, me: Person): FollowResult {
  // The seeds give the artist 961 + 2 = 963 followers; one more follow makes it 964.
  const { unnamed, personIds } = getFollowers(followed);
  return {
    following: personIds.has(me.profile.id),
    followerCount: unnamed + personIds.size,
  };
}
