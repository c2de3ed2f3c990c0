import { createPersonalSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import { describeAuthor } from '@/server/people/community';
import type { CommunityLeader } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

/** What somebody has earned in the community. */
export const getActivity = createPersonalSlice(() => ({ points: 0 }), {
  mint: () => ({ points: 3151 }),
  artist: () => ({ points: 2404 }),
  // Has neither a name nor a page.
  unnamed: () => ({ points: 2381 }),
});

/** The most active members, the first of them first. */
export const listLeaders = (state: State, count: number): CommunityLeader[] =>
  state.people
    .map((person) => ({ person, points: getActivity(person).points }))
    .filter(({ points }) => points > 0)
    .sort((one, other) => other.points - one.points)
    .slice(0, count)
    .map(({ person, points }) => ({ ...describeAuthor(state, person.profile.id), points }));
