/*
 * Declares the REST operations for ecosystem posts, their likes, comments, publishing and manual
 * views. Each call to `defineQuery` or `defineMutation` returns one object, whose members are
 * renamed on export so that they carry the operation's name. A query is described by its path
 * alone, while a mutation also needs a name string and an HTTP method. `answer` pairs a TypeScript
 * type with field paths written as strings; the type is erased at compile time, so only the paths
 * exist at run time. Operations without `answer` declare no response shape.
 */
import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import { commentsPage } from '@/shared/api/generated/endpoints/profile-posts/post-comments';
import type {
  CommentRequest,
  LikeToggleResult,
  PostFeedPage,
  PostMediaFields,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { page, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** One editorial post of the service. */
export type EcosystemPostDto = PostMediaFields & {
  /**
   * The one post field that the list and the single-post query both name in `answer`, as
   * `posts[].id` and `id`.
   */
  id: string;
  title?: string | null;
  /** HTML. */
  content?: string | null;
  /** `createdAt` stands in for an empty one. */
  publishedAt?: string | null;
  createdAt?: string | null;
  /**
   * May be null or missing, so test for both before reading its `url`.
   */
  linkPreview?: LinkPreview | null;
  /**
   * Null and missing are both allowed here, as for comments and views, so arithmetic on these
   * counts needs a fallback.
   */
  likesCount?: number | null;
  commentsCount?: number | null;
  /**
   * Typed as required, unlike the other counts, but no `answer` path in this file names it.
   */
  repostsCount: number;
  viewsCount?: number | null;
  isReposted: boolean;
  /** Null or missing: to be asked for. */
  isLiked?: boolean | null;
};

/**
 * Every field is optional, so an empty object is a valid argument.
 */
export type EcosystemPostsParams = {
  search?: string;
  page?: number;
  /**
   * A closed set: any other literal is a compile error, so a new sort order has to be added here
   * first.
   */
  sortBy?: 'recent' | 'popular' | 'trending';
  limit?: number;
};

/**
 * `posts[].id` reads as the `id` of each element of `posts`. With `sortBy` popular, `limit` 20 and
 * `page` 2 the request is `GET /ecosystem-posts?sortBy=popular&limit=20&page=2`.
 */
export const {
  getUrl: getEcosystemPostsFindAllUrl,
  request: ecosystemPostsFindAll,
  getQueryKey: getEcosystemPostsFindAllQueryKey,
  getQueryOptions: getEcosystemPostsFindAllQueryOptions,
  useOperation: useEcosystemPostsFindAll,
} = defineQuery('/ecosystem-posts', {
  answer: page<PostFeedPage<EcosystemPostDto>>('posts[].id'),
  params: type<EcosystemPostsParams>(),
});

/**
 * The answer is the post itself, so the path is plain `id` and not `posts[].id` as in the list.
 */
export const {
  getUrl: getEcosystemPostsFindOneUrl,
  request: ecosystemPostsFindOne,
  getQueryKey: getEcosystemPostsFindOneQueryKey,
  getQueryOptions: getEcosystemPostsFindOneQueryOptions,
  useOperation: useEcosystemPostsFindOne,
} = defineQuery('/ecosystem-posts/{id}', { answer: record<EcosystemPostDto>('id') });

/**
 * There is no body stating the wanted state and no separate call for removing a like. The caller
 * learns the outcome from `liked` and `likesCount` in the answer, so a repeated call should not be
 * assumed to change nothing.
 */
export const {
  getUrl: getEcosystemPostsToggleLikeUrl,
  request: ecosystemPostsToggleLike,
  getMutationKey: getEcosystemPostsToggleLikeMutationKey,
  getMutationOptions: getEcosystemPostsToggleLikeMutationOptions,
  useOperation: useEcosystemPostsToggleLike,
} = defineMutation('ecosystemPostsToggleLike', 'POST', '/ecosystem-posts/{id}/like', {
  answer: record<LikeToggleResult>('liked', 'likesCount'),
});

/**
 * Supplies the flag for a post whose `isLiked` is null or missing. The answer carries `liked` but
 * no count.
 */
export const {
  getUrl: getEcosystemPostsCheckLikeStatusUrl,
  request: ecosystemPostsCheckLikeStatus,
  getQueryKey: getEcosystemPostsCheckLikeStatusQueryKey,
  getQueryOptions: getEcosystemPostsCheckLikeStatusQueryOptions,
  useOperation: useEcosystemPostsCheckLikeStatus,
} = defineQuery('/ecosystem-posts/{id}/like-status', {
  answer: record<{ liked: boolean }>('liked'),
});

/**
 * Reuses the `commentsPage` answer that comes from the profile post module, so changing that
 * answer affects both kinds of post.
 */
export const {
  getUrl: getEcosystemPostsGetCommentsUrl,
  request: ecosystemPostsGetComments,
  getQueryKey: getEcosystemPostsGetCommentsQueryKey,
  getQueryOptions: getEcosystemPostsGetCommentsQueryOptions,
  useOperation: useEcosystemPostsGetComments,
} = defineQuery('/ecosystem-posts/{id}/comments', {
  answer: commentsPage,
  params: type<{ page?: number; limit?: number }>(),
});

/**
 * The path has no `{id}`: the post is named inside the body, as in `{ postId: 'post', content: ...
 * }`. The declared answer holds just the `id` of the comment, so the remaining fields of a new
 * comment must come from elsewhere.
 */
export const {
  getUrl: getEcosystemPostsCreateCommentUrl,
  request: ecosystemPostsCreateComment,
  getMutationKey: getEcosystemPostsCreateCommentMutationKey,
  getMutationOptions: getEcosystemPostsCreateCommentMutationOptions,
  useOperation: useEcosystemPostsCreateComment,
} = defineMutation('ecosystemPostsCreateComment', 'POST', '/ecosystem-posts/comments', {
  body: type<CommentRequest>(),
  answer: record<{ id: string }>('id'),
});

/**
 * The comment id alone addresses the comment, with no post id. The answer has the same shape as
 * for a post like.
 */
export const {
  getUrl: getEcosystemPostsToggleCommentLikeUrl,
  request: ecosystemPostsToggleCommentLike,
  getMutationKey: getEcosystemPostsToggleCommentLikeMutationKey,
  getMutationOptions: getEcosystemPostsToggleCommentLikeMutationOptions,
  useOperation: useEcosystemPostsToggleCommentLike,
} = defineMutation(
  'ecosystemPostsToggleCommentLike',
  'POST',
  '/ecosystem-posts/comments/{commentId}/like',
  { answer: record<LikeToggleResult>('liked', 'likesCount') },
);

/**
 * The body type allows only the text to change. With no `answer` declared, callers should not rely
 * on getting the updated comment back.
 */
export const {
  getUrl: getEcosystemPostsUpdateCommentUrl,
  request: ecosystemPostsUpdateComment,
  getMutationKey: getEcosystemPostsUpdateCommentMutationKey,
  getMutationOptions: getEcosystemPostsUpdateCommentMutationOptions,
  useOperation: useEcosystemPostsUpdateComment,
} = defineMutation(
  'ecosystemPostsUpdateComment',
  'PATCH',
  '/ecosystem-posts/comments/{commentId}',
  { body: type<{ content: string }>() },
);

/**
 * Needs the comment id but no post id, unlike `ecosystemPostsDeleteCommentFromPost`, which takes
 * both.
 */
export const {
  getUrl: getEcosystemPostsDeleteCommentUrl,
  request: ecosystemPostsDeleteComment,
  getMutationKey: getEcosystemPostsDeleteCommentMutationKey,
  getMutationOptions: getEcosystemPostsDeleteCommentMutationOptions,
  useOperation: useEcosystemPostsDeleteComment,
} = defineMutation(
  'ecosystemPostsDeleteComment',
  'DELETE',
  '/ecosystem-posts/comments/{commentId}',
);

/**
 * `type<object>()` accepts whatever is not a primitive, so the compiler checks no field names or
 * values of the new post.
 */
export const {
  getUrl: getEcosystemPostsCreateUrl,
  request: ecosystemPostsCreate,
  getMutationKey: getEcosystemPostsCreateMutationKey,
  getMutationOptions: getEcosystemPostsCreateMutationOptions,
  useOperation: useEcosystemPostsCreate,
} = defineMutation('ecosystemPostsCreate', 'POST', '/ecosystem-posts', { body: type<object>() });

/**
 * Shares its path with the single-post query and the removal; the HTTP method tells them apart.
 */
export const {
  getUrl: getEcosystemPostsUpdateUrl,
  request: ecosystemPostsUpdate,
  getMutationKey: getEcosystemPostsUpdateMutationKey,
  getMutationOptions: getEcosystemPostsUpdateMutationOptions,
  useOperation: useEcosystemPostsUpdate,
} = defineMutation('ecosystemPostsUpdate', 'PATCH', '/ecosystem-posts/{id}', {
  body: type<object>(),
});

/**
 * Takes neither a body nor a declared answer, so the third argument ends the call.
 */
export const {
  getUrl: getEcosystemPostsRemoveUrl,
  request: ecosystemPostsRemove,
  getMutationKey: getEcosystemPostsRemoveMutationKey,
  getMutationOptions: getEcosystemPostsRemoveMutationOptions,
  useOperation: useEcosystemPostsRemove,
} = defineMutation('ecosystemPostsRemove', 'DELETE', '/ecosystem-posts/{id}');

/**
 * Publishing is an action path of its own with no body, separate from the `PATCH` that updates the
 * post.
 */
export const {
  getUrl: getEcosystemPostsPublishUrl,
  request: ecosystemPostsPublish,
  getMutationKey: getEcosystemPostsPublishMutationKey,
  getMutationOptions: getEcosystemPostsPublishMutationOptions,
  useOperation: useEcosystemPostsPublish,
} = defineMutation('ecosystemPostsPublish', 'POST', '/ecosystem-posts/{id}/publish');

/**
 * Counterpart of the publish call, with the same `{id}` and again no body.
 */
export const {
  getUrl: getEcosystemPostsUnpublishUrl,
  request: ecosystemPostsUnpublish,
  getMutationKey: getEcosystemPostsUnpublishMutationKey,
  getMutationOptions: getEcosystemPostsUnpublishMutationOptions,
  useOperation: useEcosystemPostsUnpublish,
} = defineMutation('ecosystemPostsUnpublish', 'POST', '/ecosystem-posts/{id}/unpublish');

/**
 * Declares neither params nor an answer, so code that reads the result has to establish its shape
 * itself.
 */
export const {
  getUrl: getEcosystemPostsGetManualViewsUrl,
  request: ecosystemPostsGetManualViews,
  getQueryKey: getEcosystemPostsGetManualViewsQueryKey,
  getQueryOptions: getEcosystemPostsGetManualViewsQueryOptions,
  useOperation: useEcosystemPostsGetManualViews,
} = defineQuery('/ecosystem-posts/{id}/manual-views');

/**
 * Posts to the same path that the manual views query reads. The body is an open `object`, so its
 * fields are not checked at compile time.
 */
export const {
  getUrl: getEcosystemPostsAdjustManualViewsUrl,
  request: ecosystemPostsAdjustManualViews,
  getMutationKey: getEcosystemPostsAdjustManualViewsMutationKey,
  getMutationOptions: getEcosystemPostsAdjustManualViewsMutationOptions,
  useOperation: useEcosystemPostsAdjustManualViews,
} = defineMutation(
  'ecosystemPostsAdjustManualViews',
  'POST',
  '/ecosystem-posts/{id}/manual-views',
  { body: type<object>() },
);

/**
 * A second way to create a comment: here the post id goes in the path and the body is untyped,
 * whereas `ecosystemPostsCreateComment` puts `postId` in a `CommentRequest`. This one declares no
 * answer, so not even the new id is promised.
 */
export const {
  getUrl: getEcosystemPostsCreateCommentOnPostUrl,
  request: ecosystemPostsCreateCommentOnPost,
  getMutationKey: getEcosystemPostsCreateCommentOnPostMutationKey,
  getMutationOptions: getEcosystemPostsCreateCommentOnPostMutationOptions,
  useOperation: useEcosystemPostsCreateCommentOnPost,
} = defineMutation('ecosystemPostsCreateCommentOnPost', 'POST', '/ecosystem-posts/{id}/comments', {
  body: type<object>(),
});

/**
 * Both placeholders must be filled, the post's `{id}` and the `{commentId}`.
 */
export const {
  getUrl: getEcosystemPostsDeleteCommentFromPostUrl,
  request: ecosystemPostsDeleteCommentFromPost,
  getMutationKey: getEcosystemPostsDeleteCommentFromPostMutationKey,
  getMutationOptions: getEcosystemPostsDeleteCommentFromPostMutationOptions,
  useOperation: useEcosystemPostsDeleteCommentFromPost,
} = defineMutation(
  'ecosystemPostsDeleteCommentFromPost',
  'DELETE',
  '/ecosystem-posts/{id}/comments/{commentId}',
);

/**
 * The path is fixed and has no placeholder. The params are an open `object`, so `{ any: 1 }`
 * compiles and gives `?any=1`.
 */
export const {
  getUrl: getEcosystemPostsGetTrendingHashtagsUrl,
  request: ecosystemPostsGetTrendingHashtags,
  getQueryKey: getEcosystemPostsGetTrendingHashtagsQueryKey,
  getQueryOptions: getEcosystemPostsGetTrendingHashtagsQueryOptions,
  useOperation: useEcosystemPostsGetTrendingHashtags,
} = defineQuery('/ecosystem-posts/hashtags/trending', { params: type<object>() });
