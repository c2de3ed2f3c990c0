/*
 * Declares three read-only mention queries, of which only the profile lookup has typed params and
 * a declared answer.
 */
import { record } from '@/shared/api/promised-answer';
import { defineQuery, type } from '@/shared/api/rest-operation';

/**
 * Goes from a `handle` to a `profileSlug`; the two are separate values, so build profile links
 * from the slug.
 */
export const {
  getUrl: getMentionsGetMentionedProfileUrl,
  request: mentionsGetMentionedProfile,
  getQueryKey: getMentionsGetMentionedProfileQueryKey,
  getQueryOptions: getMentionsGetMentionedProfileQueryOptions,
  useOperation: useMentionsGetMentionedProfile,
} = defineQuery('/mentions/profile', {
  answer: record<{ profileSlug: string }>('profileSlug'),
  params: type<{ handle: string }>(),
});

/**
 * Params are an open `object`, so a misspelled key compiles and ends up in the query string.
 */
export const {
  getUrl: getMentionsSearchUsersUrl,
  request: mentionsSearchUsers,
  getQueryKey: getMentionsSearchUsersQueryKey,
  getQueryOptions: getMentionsSearchUsersQueryOptions,
  useOperation: useMentionsSearchUsers,
} = defineQuery('/mentions/search', { params: type<object>() });

export const {
  getUrl: getMentionsGetMyMentionsUrl,
  request: mentionsGetMyMentions,
  getQueryKey: getMentionsGetMyMentionsQueryKey,
  getQueryOptions: getMentionsGetMyMentionsQueryOptions,
  useOperation: useMentionsGetMyMentions,
} = defineQuery('/mentions/my', { params: type<object>() });
