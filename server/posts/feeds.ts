/*
 * Filters and orders a feed: isAsked drops what the query rules out, then the chosen ranking gives
 * each post a number and the highest comes first. The number is worked out once per post, so the
 * passing clock cannot upset the sort.
 */
import { includesText } from '@/server/core/includes-text';
import type { State } from '@/server/core/state';
import { countComments } from '@/server/posts/comments';
import { countReposts } from '@/server/posts/kept-posts';
import type { KeptPost } from '@/server/posts/make-post';

type FeedQuery = Partial<
  Record<'search' | 'sortBy' | 'dateRange' | 'includeReposts' | 'hasMedia', string>
>;

const MONTH_MS = 30 * 24 * 60 * 60 * 1000;

/** How much a post moves its readers. */
const weigh = (state: State, post: KeptPost) =>
  post.likes.unnamed +
  post.likes.personIds.size +
  2 * countComments(post.comments) +
  3 * countReposts(state, post);

const getAge = ({ createdAt }: KeptPost) => Date.now() - Date.parse(createdAt);

/**
 * The flags are text and only these exact words act: a missing includeReposts keeps the reposts,
 * as does 'true'.
 */
const isAsked =
  ({ search, dateRange, includeReposts, hasMedia }: FeedQuery) =>
  (post: KeptPost): boolean =>
    includesText(search, post.title, post.content) &&
    (dateRange !== 'month' || getAge(post) < MONTH_MS) &&
    (includeReposts !== 'false' || post.repostOf === null) &&
    (hasMedia !== 'true' || post.media.length > 0);

/** What the query of a feed leaves of the posts, in its order. */
export function sortFeed(state: State, posts: readonly KeptPost[], query: FeedQuery): KeptPost[] {
  // Ages are in milliseconds, and the 1 keeps a brand-new post from dividing by zero. Under
  // recommended, a new post of weight 0 gets 100 / MONTH_MS, and one 30 days old needs weight 100
  // to match it: 200 / (2 * MONTH_MS).
  const rank: Record<string, (post: KeptPost) => number> = {
    popular: (post) => weigh(state, post),
    trending: (post) => weigh(state, post) / (1 + getAge(post)),
    // New ones first, unless others have been read far more.
    recommended: (post) => (100 + weigh(state, post)) / (MONTH_MS + getAge(post)),
  };
  // Without a sortBy the newest come first, as the least age gives the highest number.
  const rankBy = rank[query.sortBy ?? ''] ?? ((post) => -getAge(post));
  return posts
    .filter(isAsked(query))
    .map((post) => ({ post, place: rankBy(post) }))
    .sort((one, other) => other.place - one.place)
    .map(({ post }) => post);
}
