/*
 * Sends one text to the music search and to a search per section, and joins the answers into
 * ordered groups. Each search is a query of its own with a key under `search`, so one can fail or
 * be slow without holding up the others. `select` brings every answer to a list of groups,
 * `joinResults` merges them with their states, and the hook then takes out empty and hidden
 * groups. Too short a text yields no queries at all.
 */
import { useQueries, useQueryClient, type UseQueryResult } from '@tanstack/react-query';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import {
  dropSinglesShownAsTracks,
  MUSIC_SEARCH_MAX_LENGTH,
  MUSIC_SEARCH_MIN_LENGTH,
  removeHitsShownAbove,
  SEARCH_MIN_LENGTH,
  type SearchGroup,
  type SearchHit,
  toArtistHit,
  toCommunityPostHit,
  toEcosystemPostHit,
  toForumHit,
  toKnowledgeHit,
  toNewsHit,
  toProductHit,
  toReleaseHit,
  toTrackHit,
  toTransactionHit,
} from '@/modules/search/lib/search-hits';
import { balanceGetTransactions } from '@/shared/api/generated/endpoints/balance/balance';
import { chatSearchAllForums } from '@/shared/api/generated/endpoints/chat/chat';
import { ecosystemPostsFindAll } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import { knowledgeFindAll } from '@/shared/api/generated/endpoints/knowledge/knowledge';
import { profilePostsGetFeed } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { searchGlobalSearch } from '@/shared/api/generated/endpoints/search/search';
import { shopGetPublicProducts } from '@/shared/api/generated/endpoints/shop/shop';
import {
  type MusicSearchResult,
  showcaseSearch,
} from '@/shared/api/generated/endpoints/showcase/showcase';
import { ApiError, type RequestOptions } from '@/shared/api/http-client';

/**
 * Named like the request parameter, so that the calls below can use the shorthand.
 */
const limit = 20;
const TOO_MANY_REQUESTS = 429;

/** Hidden from those whom the community is closed to. */
const COMMUNITY_KEYS = ['artists', 'community', 'forums'];

/**
 * `find` returns finished hits, and those are what the section's query caches.
 */
type SectionSearch = {
  key: string;
  label: string;
  find: (text: string, options: RequestOptions) => Promise<SearchHit[]>;
};

/** In the order of their groups, which follow the music. */
const SECTIONS: readonly SectionSearch[] = [
  {
    key: 'ecosystem',
    label: 'Экосистема',
    find: async (search, options) =>
      (await ecosystemPostsFindAll({ search, limit }, options)).data.posts.map(toEcosystemPostHit),
  },
  {
    key: 'community',
    label: 'Коммьюнити',
    find: async (search, options) => {
      // `as const` keeps the literal types of the values, which would otherwise widen to `string`.
      const params = { search, limit, sortBy: 'recent', includeReposts: 'false' } as const;
      return (await profilePostsGetFeed(params, options)).data.posts.map(toCommunityPostHit);
    },
  },
  {
    key: 'news',
    label: 'Новости',
    // `?? []` makes `flatMap` drop the results that aren't news. The limit is applied to the
    // request, before this, so fewer news than that may remain.
    find: async (q, options) =>
      (await searchGlobalSearch({ q, limit }, options)).data.results.flatMap(
        (result) => toNewsHit(result) ?? [],
      ),
  },
  {
    key: 'knowledge',
    label: 'База знаний',
    find: async (search, options) =>
      (await knowledgeFindAll({ search, limit }, options)).items.map(toKnowledgeHit),
  },
  {
    key: 'products',
    label: 'Магазин',
    find: async (search, options) =>
      (await shopGetPublicProducts({ search, limit }, options)).items.map(toProductHit),
  },
  {
    key: 'transactions',
    label: 'Транзакции',
    find: async (search, options) =>
      (await balanceGetTransactions({ search, limit }, options)).data.transactions.map(
        toTransactionHit,
      ),
  },
  {
    key: 'forums',
    label: 'Форумы',
    find: async (q, options) =>
      (await chatSearchAllForums({ q, limit }, options)).messages.map(toForumHit),
  },
];

/**
 * Singles are dropped before mapping, because a `SearchHit` no longer holds the release's type or
 * the track's `releaseId`.
 */
const toMusicGroups = ({ artists, tracks, releases }: MusicSearchResult): SearchGroup[] => [
  { key: 'artists', label: 'Артисты', hits: artists.map(toArtistHit) },
  { key: 'tracks', label: 'Треки', hits: tracks.map(toTrackHit) },
  {
    key: 'releases',
    label: 'Релизы',
    hits: dropSinglesShownAsTracks(releases, tracks).map(toReleaseHit),
  },
];

const searchMusic = (text: string) => ({
  queryKey: ['search', 'music', text],
  // The signal lets the query library cancel a request that no one waits for any more, such as
  // that for an earlier text.
  queryFn: async ({ signal }: { signal: AbortSignal }) =>
    (await showcaseSearch({ q: text, limit }, { signal })).data,
  select: toMusicGroups,
});

const searchSection = (text: string, { key, label, find }: SectionSearch) => ({
  queryKey: ['search', key, text],
  queryFn: ({ signal }: { signal: AbortSignal }) => find(text, { signal }),
  // One group in an array, so that a section has the same shape as the music, which brings three.
  select: (hits: SearchHit[]): SearchGroup[] => [{ key, label, hits }],
});

/** What the searches have brought so far. */
const joinResults = (results: UseQueryResult<SearchGroup[]>[]) => {
  const errors = results.flatMap(({ error }) => error ?? []);
  // Results come in the order of the queries, not of arrival, so the music stays on top and wins
  // over repeats further down. A hit may therefore vanish from a lower group when a slower search
  // above it brings the same target.
  return {
    groups: removeHitsShownAbove(results.flatMap(({ data }) => data ?? [])),
    isSearching: results.some(({ isFetching }) => isFetching),
    error: errors[0] ?? null,
    /** The server wants a pause. */
    isLimited: errors.some(
      (error) => error instanceof ApiError && error.status === TOO_MANY_REQUESTS,
    ),
  };
};

/** Asks all searches of the service at once. */
export function useGlobalSearch(text: string) {
  const client = useQueryClient();
  const { isBlocked } = useCommunityAccess();
  // Needed twice: to skip whole sections before asking, and to take the artists out afterwards,
  // since they arrive in one answer with tracks and releases that may be shown.
  const isHidden = (key: string) => isBlocked && COMMUNITY_KEYS.includes(key);

  const isEnabled = text.length >= SEARCH_MIN_LENGTH;
  // With two characters, or with more than 64, the sections are searched without the music.
  const hasMusic = text.length >= MUSIC_SEARCH_MIN_LENGTH && text.length <= MUSIC_SEARCH_MAX_LENGTH;
  const sections = isEnabled ? SECTIONS.filter(({ key }) => !isHidden(key)) : [];

  // `combine` is a function of the module rather than an inline one, so its identity is the same
  // on each render and the joined result can be reused.
  const { groups, ...state } = useQueries({
    queries: [
      ...(hasMusic ? [searchMusic(text)] : []),
      ...sections.map((section) => searchSection(text, section)),
    ],
    combine: joinResults,
  });

  return {
    ...state,
    groups: groups.filter(({ key, hits }) => hits.length > 0 && !isHidden(key)),
    isEnabled,
    // The key is a prefix that matches the music and every section. `active` limits it to queries
    // in use now, so cached answers to earlier texts aren't asked for again.
    refetch: () => client.refetchQueries({ queryKey: ['search'], type: 'active' }),
  };
}

/**
 * Derived from the hook, so the components that take this state follow any change in what it
 * returns.
 */
export type GlobalSearchState = ReturnType<typeof useGlobalSearch>;
