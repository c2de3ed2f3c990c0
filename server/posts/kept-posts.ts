/*
 * Holds members' and editorial posts in one list, finds them and describes them for a reader.
 * Lookups go through getPosts, which first adds the posts that have come due. A null authorId
 * marks an editorial post, and listPostsOf splits the list by it. The describe functions join a
 * post with its likes, comments and reposts, and put the origin before local paths.
 */
import { Refusal } from '@/server/core/refusal';
import { createSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import { isFilm } from '@/server/films/films';
import { describeAuthor } from '@/server/people/community';
import type { Person } from '@/server/people/person';
import { countComments } from '@/server/posts/comments';
import { describeLikes } from '@/server/posts/likes';
import type { KeptPost } from '@/server/posts/make-post';
import { seedEcosystemPosts } from '@/server/posts/seed-ecosystem-posts';
import { seedProfilePosts } from '@/server/posts/seed-profile-posts';
import { takeDuePosts } from '@/server/posts/waiting-posts';
import type { EcosystemPostDto } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import type {
  ProfilePostDto,
  RepostOriginDto,
  RepostRequest,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

const getPublished = createSlice((state) => [...seedProfilePosts(state), ...seedEcosystemPosts()]);

/** Everybody's posts, then the service's own; in both the latest come first. */
export function getPosts(state: State): KeptPost[] {
  // This has to be the array that the slice keeps: unshift changes it in place, so posts that came
  // due are still there on later calls.
  const posts = getPublished(state);
  posts.unshift(...takeDuePosts(state));
  return posts;
}

export const isEditorial = ({ authorId }: KeptPost): boolean => authorId === null;

/**
 * Compares two booleans: for 'ecosystem' the editorial posts stay, otherwise those with an author.
 */
export const listPostsOf = (state: State, type: RepostRequest['type']): KeptPost[] =>
  getPosts(state).filter((post) => isEditorial(post) === (type === 'ecosystem'));

/**
 * An id of the other kind counts as not found, so a member's post cannot be reached as an
 * editorial one.
 */
export function requirePost(state: State, type: RepostRequest['type'], id: string): KeptPost {
  const post = listPostsOf(state, type).find((other) => other.id === id);
  if (!post) throw new Refusal(404, 'Пост не найден');
  return post;
}

const listReposts = (state: State, id: string): KeptPost[] =>
  getPosts(state).filter(({ repostOf }) => repostOf?.id === id);

/**
 * For a post that is itself a repost, describeReception passes the id of the original, so
 * isReposted tells whether the reader has reposted that original.
 */
export const findRepostBy = (state: State, { profile }: Person, id: string): KeptPost | undefined =>
  listReposts(state, id).find(({ authorId }) => authorId === profile.id);

/**
 * unnamedReposts is a bare number, added to the reposts found in the list: 5 and 2 give 7. Each
 * call goes through all the posts.
 */
export const countReposts = (state: State, { id, unnamedReposts }: KeptPost): number =>
  unnamedReposts + listReposts(state, id).length;

/**
 * Only a path that starts with a slash gets the origin; keys and whole addresses pass unchanged.
 */
const toAddress = (path: string, origin: string) =>
  path.startsWith('/') ? `${origin}${path}` : path;

/** Players take whole addresses, pictures are asked for by their keys. */
const describeMedia = ({ media }: KeptPost, origin: string) => ({
  mediaUrl: media[0] ? toAddress(media[0], origin) : null,
  mediaUrls: media.map((path) => toAddress(path, origin)),
  mediaType: media[0] && (isFilm(media[0]) ? 'video' : 'image'),
});

/**
 * A post without a preview keeps its empty value, and so does a preview without a picture.
 */
const describePreview = ({ linkPreview }: KeptPost, origin: string) =>
  linkPreview && {
    ...linkPreview,
    url: toAddress(linkPreview.url, origin),
    imageUrl: linkPreview.imageUrl && toAddress(linkPreview.imageUrl, origin),
  };

/** What members' and editorial posts tell alike. */
const describeReception = (state: State, post: KeptPost, me: Person) => ({
  ...describeLikes(post.likes, me),
  commentsCount: countComments(post.comments),
  repostsCount: countReposts(state, post),
  viewsCount: post.viewsCount,
  isReposted: findRepostBy(state, me, post.repostOf?.id ?? post.id) !== undefined,
});

/**
 * Leaves out the original's own repostOf, so a chain of reposts is described one step deep and
 * cannot run in a circle.
 */
const describeOrigin = (state: State, post: KeptPost, origin: string): RepostOriginDto => ({
  isEcosystem: isEditorial(post),
  id: post.id,
  title: post.title,
  content: post.content,
  createdAt: post.createdAt,
  author: post.authorId === null ? null : describeAuthor(state, post.authorId),
  release: post.release,
  repostsCount: countReposts(state, post),
  ...describeMedia(post, origin),
});

/** A member's post as that reader sees it. */
export function describeProfilePost(
  state: State,
  post: KeptPost,
  me: Person,
  origin: string,
): ProfilePostDto {
  // Searches both kinds of posts, since the original may be editorial. If it is not in the list,
  // repostOf is null while repostOfId still names it.
  const reposted = getPosts(state).find(({ id }) => id === post.repostOf?.id);
  return {
    id: post.id,
    content: post.content,
    createdAt: post.createdAt,
    isEdited: post.isEdited,
    author: describeAuthor(state, post.authorId!),
    linkPreview: describePreview(post, origin),
    release: post.release,
    smartLink: post.smartLink,
    repostOfId: post.repostOf?.id ?? null,
    repostOfType: post.repostOf?.type ?? null,
    repostOf: reposted ? describeOrigin(state, reposted, origin) : null,
    ...describeMedia(post, origin),
    ...describeReception(state, post, me),
  };
}

/** An editorial post as that reader sees it. */
export const describeEcosystemPost = (
  state: State,
  post: KeptPost,
  me: Person,
  origin: string,
): EcosystemPostDto => ({
  id: post.id,
  title: post.title,
  content: post.content,
  publishedAt: post.createdAt,
  createdAt: post.createdAt,
  linkPreview: describePreview(post, origin),
  ...describeMedia(post, origin),
  ...describeReception(state, post, me),
});
