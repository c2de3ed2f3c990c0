import { type QueryClient, type QueryKey, useQuery, useQueryClient } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { DIRECT_LISTS_KEY } from '@/modules/messenger/lib/direct-cache';
import { joinFeedPages, loadFeedPage } from '@/modules/posts/lib/feed-pages';
import { fromProfilePost } from '@/modules/posts/lib/post-mappers';
import { PUBLIC_PROFILES_KEY } from '@/modules/public-profile/lib/profile-key';
import type { ApiEnvelope } from '@/shared/api/envelope';
import { directCreateConversation } from '@/shared/api/generated/endpoints/direct/direct';
import { mentionsGetMentionedProfile } from '@/shared/api/generated/endpoints/mentions/mentions';
import { profilePostsGetPostsByUserId } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import {
  type FollowResult,
  type ProfileReleasesPage,
  publicProfileFollow,
  publicProfileGetProfileBySlug,
  publicProfileGetProfileParticipation,
  publicProfileGetProfileReleases,
  publicProfileUnfollow,
  type PublicProfile,
} from '@/shared/api/generated/endpoints/public-profile/public-profile';
import {
  getUserGetProfileQueryKey,
  type UserProfile,
} from '@/shared/api/generated/endpoints/user/user';
import { ApiError } from '@/shared/api/http-client';
import { patchQueries } from '@/shared/api/patch-queries';
import { usePagedList } from '@/shared/api/use-paged-list';
import { joinCopies } from '@/shared/lib/join-copies';
import { useCommand } from '@/shared/lib/use-command';

const MAX_RETRIES = 2;
const RELEASES_PER_PAGE = 24;
const POSTS_PER_PAGE = 10;

/** Which profile a screen wants: by its public address, or by the name of a mention. */
export type ProfileTarget = { kind: 'slug'; slug: string } | { kind: 'mention'; handle: string };

export type LoadedProfile = {
  /** The public address, also where a mention has led to it. */
  slug: string;
  profile: PublicProfile;
};

/** The server knows of no such profile, or its owner hides it. */
export class ProfileNotFoundError extends Error {
  readonly name = 'ProfileNotFoundError';
}

export const isProfileMissing = (error: unknown): boolean =>
  error instanceof ProfileNotFoundError || (error instanceof ApiError && error.status === 404);

/** The address of the signed-in member's own page, if that is what the query shows already. */
function getOwnSlug(client: QueryClient, queryKey: QueryKey): string | null | undefined {
  const shown = client.getQueryData<LoadedProfile>(queryKey);
  const account = client.getQueryData<ApiEnvelope<UserProfile>>(getUserGetProfileQueryKey());
  return shown && shown.profile.id === account?.data.id ? account.data.publicSlug : null;
}

async function findProfileSlug(target: ProfileTarget, signal: AbortSignal): Promise<string> {
  if (target.kind === 'slug') return target.slug;
  const { data } = await mentionsGetMentionedProfile({ handle: target.handle }, { signal });
  return data.profileSlug;
}

export function usePublicProfile(target: ProfileTarget) {
  const client = useQueryClient();
  return useQuery({
    queryKey: [
      ...PUBLIC_PROFILES_KEY,
      target.kind,
      target.kind === 'slug' ? target.slug : target.handle,
    ],
    queryFn: async ({ signal, queryKey }): Promise<LoadedProfile> => {
      // A member who changes their address takes their open page along.
      const slug = getOwnSlug(client, queryKey) || (await findProfileSlug(target, signal));
      const { data, message } = await publicProfileGetProfileBySlug(slug, { signal });
      if (!data) throw new ProfileNotFoundError(message);
      return { slug, profile: data };
    },
    // Other refusals are tried again as well.
    retry: (failures, error) => failures < MAX_RETRIES && !isProfileMissing(error),
  });
}

/** Follows the member, or no longer does. */
export function useProfileFollow({ slug, profile }: LoadedProfile) {
  const client = useQueryClient();
  const { isFollowing, followerCount } = profile;

  // The same profile may have been opened by its address and by a mention.
  const write = (result: FollowResult) =>
    patchQueries<Partial<LoadedProfile>>(client, { queryKey: PUBLIC_PROFILES_KEY }, (loaded) =>
      loaded.slug === slug && loaded.profile
        ? {
            slug,
            profile: {
              ...loaded.profile,
              isFollowing: result.following,
              followerCount: result.followerCount,
            },
          }
        : loaded,
    );

  const { run } = useCommand({
    subject: [...PUBLIC_PROFILES_KEY, slug, 'follow'],
    name: 'toggle',
    isExclusive: true,
    send: async (following: boolean, options) =>
      write((await (following ? publicProfileFollow : publicProfileUnfollow)(slug, options)).data),
    show: (following) => {
      write({ following, followerCount: Math.max(0, followerCount + (following ? 1 : -1)) });
      return () => write({ following: isFollowing, followerCount });
    },
    wasCarriedOut: async (following, options) =>
      (await publicProfileGetProfileBySlug(slug, options)).data?.isFollowing === following,
    texts: { anyFailure: 'Не удалось изменить подписку' },
  });

  return { toggleFollow: () => void run(!isFollowing) };
}

const NO_RELEASES: ProfileReleasesPage = {
  releases: [],
  pagination: { page: 1, limit: RELEASES_PER_PAGE, total: 0, totalPages: 0 },
};

const useReleasesFeed = (
  slug: string,
  word: 'releases' | 'participation',
  request: typeof publicProfileGetProfileReleases,
) =>
  usePagedList({
    queryKey: [...PUBLIC_PROFILES_KEY, slug, word, 'infinite'],
    list: 'releases',
    pageSize: RELEASES_PER_PAGE,
    loadPage: async ({ page, limit, signal }) =>
      (await request(slug, { page, limit }, { signal })).data ?? NO_RELEASES,
    select: (pages) => joinCopies(pages.flatMap(({ releases }) => releases)),
  });

export const useProfileReleases = (slug: string) =>
  useReleasesFeed(slug, 'releases', publicProfileGetProfileReleases);

/** Releases of others that the member takes part in. */
export const useProfileParticipation = (slug: string) =>
  useReleasesFeed(slug, 'participation', publicProfileGetProfileParticipation);

export function useProfilePosts(userId: string) {
  const client = useQueryClient();
  const key = [...PUBLIC_PROFILES_KEY, userId, 'posts'];
  // Somebody's page may lie open twice: whoever is at the top of one would take the other's place away.
  // So each takes the first copy that no other shows: an earlier visit may have left its posts there.
  const [copy] = useState(() => {
    const cache = client.getQueryCache();
    let number = 0;
    while (cache.find({ queryKey: [...key, number] })?.getObserversCount()) number += 1;
    return number;
  });
  return usePagedList({
    queryKey: [...key, copy],
    list: 'posts',
    pageSize: POSTS_PER_PAGE,
    loadPage: ({ page, limit, signal }) =>
      loadFeedPage(
        client,
        () => profilePostsGetPostsByUserId(userId, { page, limit }, { signal }),
        fromProfilePost,
      ),
    select: joinFeedPages,
    reloadsAtTop: true,
  });
}

/** Opens a conversation with a member, one at a time in the whole app. */
export function useStartConversation(
  participantId: string,
  onStarted: (conversationId: string) => void,
) {
  const isInFront = useIsFocused();
  const { run, forget, isRunning, result } = useCommand({
    subject: ['direct', 'start-conversation'],
    // The page of another member doesn't take it for its own.
    name: participantId,
    isExclusive: true,
    send: async (_: void, options) =>
      (await directCreateConversation({ participantId }, options)).data.id,
    reads: [DIRECT_LISTS_KEY],
    texts: { failed: 'Не удалось открыть диалог' },
  });

  const finish = useEffectEvent((conversationId: string) => {
    forget();
    // Whoever has gone elsewhere meanwhile is not called back.
    if (isInFront) onStarted(conversationId);
  });
  useEffect(() => {
    if (result) finish(result);
  }, [result]);

  return { start: () => void run(), isStarting: isRunning };
}
