/*
 * Serves the profiles of members to other members, with their releases, participation and
 * followers, and finds a profile by a mentioned handle. The slug in a path is first resolved to a
 * person, then checked for being public, and only then are releases or followers read. A member
 * without a public slug is hidden from everybody but themselves. Following changes the followers
 * slice, and the answer is described anew from it.
 */
import { numberPage, success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { requireCommunityAccess } from '@/server/people/community';
import { getPublicSlug, type Person } from '@/server/people/person';
import { describeFollowing, getFollowers } from '@/server/public-profiles/followers';
import {
  listParticipation,
  listPinned,
  listPublicReleases,
  toProfileRelease,
} from '@/server/public-profiles/profile-releases';
import type * as Mentions from '@/shared/api/generated/endpoints/mentions/mentions';
import type * as PublicProfiles from '@/shared/api/generated/endpoints/public-profile/public-profile';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

const RECENT_COUNT = 10;

/** Whoever has no public address is named by their id. */
function requireMember({ people }: State, slug: string): Person {
  // Matches the slug or the id exactly, capitals included; only mentions are looked up more
  // loosely.
  const member = people.find(({ profile }) => [profile.publicSlug, profile.id].includes(slug));
  if (!member) throw new Refusal(404, 'Профиль не найден');
  return member;
}

function requirePublicMember(state: State, slug: string, me: Person): Person {
  const member = requireMember(state, slug);
  // Owners pass, so they can open their own hidden profile.
  if (!getPublicSlug(member) && member !== me) throw new Refusal(404, 'Профиль скрыт владельцем');
  return member;
}

/** The same record as the member's own, as others see it. */
function describeProfile(member: Person, me: Person): PublicProfiles.PublicProfile {
  const { profile } = member;
  // Serves the pins too, so a pinned track whose release isn't live doesn't show up on the
  // profile.
  const releases = listPublicReleases(member);
  const { following, followerCount } = describeFollowing(member, me);
  return {
    id: profile.id,
    displayName: profile.displayName,
    pseudonym: profile.pseudonym,
    avatar: profile.avatar,
    banner: profile.banner,
    badge: profile.badge,
    bio: profile.bio,
    socialLinks: profile.socialLinks,
    featuredTracks: listPinned(member, releases).map(toProfileRelease),
    hiddenTabs: profile.hiddenTabs,
    releases: {
      total: releases.length,
      recent: releases.slice(0, RECENT_COUNT).map(toProfileRelease),
    },
    isFollowing: following,
    followerCount,
    publicProfileViewCount: profile.publicProfileViewCount,
    memberSince: member.joinedAt,
    accountType: profile.accountType,
    showAccountType: profile.showAccountType,
    allowDirectMessages: profile.allowDirectMessages,
  };
}

/**
 * The total counts all releases, not those on the page.
 */
function pageReleases(all: readonly Release[], query: { page?: string; limit?: string }) {
  const { releases, page, totalPages } = numberPage('releases', all, query);
  return success({
    releases: releases.map(toProfileRelease),
    pagination: { page, limit: Number(query.limit), total: all.length, totalPages },
  });
}

const profiles: EndpointsOf<typeof PublicProfiles> = {
  publicProfileGetProfileBySlug: get('/profiles/{slug}', ({ state, path, me }) => {
    // Uses requireMember, not requirePublicMember: a hidden profile is answered here with success
    // and a message but no data, while its release and participation lists refuse with 404.
    const member = requireMember(state, path.slug);
    return getPublicSlug(member) || member === me
      ? success(describeProfile(member, me))
      : { success: true, message: 'Профиль скрыт владельцем' };
  }),

  publicProfileGetProfileReleases: get('/profiles/{slug}/releases', ({ state, path, query, me }) =>
    pageReleases(listPublicReleases(requirePublicMember(state, path.slug, me)), query),
  ),

  publicProfileGetProfileParticipation: get(
    '/profiles/{slug}/participation',
    ({ state, path, query, me }) =>
      pageReleases(listParticipation(state, requirePublicMember(state, path.slug, me)), query),
  ),

  publicProfileFollow: post('/profiles/{slug}/follow', ({ state, path, me }) => {
    // Asked only for following; whoever has lost access can still unfollow.
    requireCommunityAccess(me);
    const member = requirePublicMember(state, path.slug, me);
    // Has to be checked apart, since requirePublicMember lets owners through to themselves.
    if (member === me) throw new Refusal(400, 'Нельзя подписаться на себя');
    // The ids are a set, so following twice counts once.
    getFollowers(member).personIds.add(me.profile.id);
    return success(describeFollowing(member, me));
  }),

  publicProfileUnfollow: del('/profiles/{slug}/follow', ({ state, path, me }) => {
    const member = requirePublicMember(state, path.slug, me);
    // Does nothing when there was no follow; the answer is then the same as after a real one.
    getFollowers(member).personIds.delete(me.profile.id);
    return success(describeFollowing(member, me));
  }),
};

/** People write handles by hand: neither capitals nor the kind of dash count. */
const readHandle = (handle: string) => handle.toLowerCase().replaceAll('_', '-');

const mentions: EndpointsOf<typeof Mentions> = {
  mentionsGetMentionedProfile: get('/mentions/profile', ({ state, query }) => {
    // Only public slugs are searched, never ids, so a hidden member can't be found by a mention.
    const slugs = state.people.map(getPublicSlug);
    // The handle "Night_Radio" finds the slug "night-radio". What is returned is the slug as it is
    // kept, not the handle as it was typed.
    const profileSlug = slugs.find(
      (slug) => slug?.toLowerCase() === readHandle(query.handle ?? ''),
    );
    if (!profileSlug) throw new Refusal(404, 'Профиль не найден');
    return success({ profileSlug });
  }),
};

export const publicProfiles = { endpoints: { ...profiles, ...mentions } } satisfies Family;
