import { randomUUID } from 'node:crypto';

import type { State } from '@/server/core/state';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';

/** Somebody whom others can meet in the app, with or without a sign-in. */
export type Person = {
  profile: UserProfile;
  joinedAt: string;
  /** Null: nobody signs in as this person. */
  password: string | null;
  isEmailConfirmed: boolean;
  /** Whether a refused sign-in names the address that is to be confirmed. */
  isEmailNamed: boolean;
  isBanned: boolean;
};

export type GivenPerson = Partial<Omit<Person, 'profile'>> & {
  profile: Partial<UserProfile> & { pseudonym: string };
};

/** A person as sign-up leaves them, with what is given on top. */
export const createPerson = ({ profile, ...given }: GivenPerson): Person => ({
  joinedAt: new Date().toISOString(),
  password: null,
  isEmailConfirmed: true,
  isEmailNamed: true,
  isBanned: false,
  ...given,
  profile: {
    id: randomUUID(),
    email: null,
    avatar: null,
    banner: null,
    badge: null,
    isPublicProfile: false,
    publicSlug: null,
    publicProfileViewCount: 0,
    blockedFeatures: [],
    accountType: 'Artist',
    displayName: null,
    bio: null,
    socialLinks: [],
    featuredTracks: [],
    hiddenTabs: [],
    allowDirectMessages: true,
    showAccountType: true,
    ...profile,
  },
});

/** An address is the same in capitals, and with blanks around it. */
export const isSameEmail = (one: string | null, other: string): boolean =>
  one?.trim().toLowerCase() === other.trim().toLowerCase();

export const findByEmail = ({ people }: State, email: string): Person | undefined =>
  people.find(({ profile }) => isSameEmail(profile.email, email));

/** Fails for an id that nobody has: records name only people who are there. */
export function getPerson({ people }: State, id: string): Person {
  const person = people.find(({ profile }) => profile.id === id);
  if (!person) throw new Error(`Nobody has the id ${id}`);
  return person;
}

/** The address of the public page, while it is open. */
export const getPublicSlug = ({ profile }: Person): string | null =>
  profile.isPublicProfile ? profile.publicSlug : null;

/** Whom a control command names. */
export function requirePerson(state: State, email: string): Person {
  const person = findByEmail(state, email);
  if (!person) throw new Error(`No account ${email}`);
  return person;
}
