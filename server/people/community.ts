import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { getPerson, getPublicSlug, type Person } from '@/server/people/person';
import type { PostAuthorDto } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

/** Whoever is kept out of the community may read it, and no more. */
export function requireCommunityAccess({ profile }: Person): void {
  if (profile.blockedFeatures?.includes('community')) {
    throw new Refusal(403, 'Доступ к сообществу закрыт');
  }
}

/** Somebody as the author of a post, a comment or a story. */
export function describeAuthor(state: State, id: string): PostAuthorDto {
  const person = getPerson(state, id);
  const { displayName, pseudonym, avatar, badge } = person.profile;
  return {
    id,
    displayName,
    pseudonym,
    avatar,
    badge,
    publicSlug: getPublicSlug(person),
  };
}
