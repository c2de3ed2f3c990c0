/*
 * Declares the shapes of posts, reposts, comments and their request bodies, and ties them to the
 * paths under `/profile`. Queries are defined by path alone, while mutations also give their name,
 * which becomes the mutation key, and their HTTP method. The request functions take path values in
 * path order, then the body or the query. `commentsPage` comes from its own module, which imports
 * just a type from here, so the two don't depend on each other in a circle at run time. A further
 * value exported here would fail operations.test.ts, which allows the operations' names and
 * nothing else.
 */
import type { NumberedPage } from '@/shared/api/envelope';
import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import { commentsPage } from '@/shared/api/generated/endpoints/profile-posts/post-comments';
import type { UserBadgeCode } from '@/shared/api/generated/endpoints/user/user';
import type { ImageRef } from '@/shared/api/image-url';
import { list, page, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** The author of a member's post or of a comment; `displayName` goes before `pseudonym`. */
export type PostAuthorDto = {
  id: string;
  displayName: string | null;
  pseudonym: string | null;
  avatar: ImageRef | null;
  badge: UserBadgeCode | null;
  publicSlug: string | null;
};

/**
 * Close to `ProfileRelease` of the public profile but not the same: here `artistName` is never
 * null, and `type` is added.
 */
export type PostRelease = {
  id: string;
  title: string | null;
  artistName: string;
  coverUrl: ImageRef | null;
  releaseDate: string | null;
  /**
   * Text or a number, so a strict comparison with one form misses the other: `1 === '1'` is false.
   */
  type: string | number | null;
};

/**
 * Carries no id, unlike `MySmartLink`, so an attached link can't be matched by id with the user's
 * own list.
 */
export type PostSmartLink = {
  url: string;
  title: string;
  artistName?: string;
  artworkUrl: ImageRef | null;
};

/** The media of a post; `mediaUrl` stands alone where `mediaUrls` is missing or empty. */
export type PostMediaFields = {
  mediaUrl?: string | null;
  mediaUrls?: string[] | null;
  /** "image" or "video": the kind of the first medium. */
  mediaType?: string | null;
};

/** The reposted post inside a repost. */
export type RepostOriginDto = PostMediaFields & {
  /**
   * Tells the two kinds of original apart: true goes with `title`, false with `author`.
   */
  isEcosystem: boolean;
  id: string;
  /** Editorial posts only. */
  title?: string | null;
  /** HTML. */
  content: string | null;
  createdAt: string;
  /** Members' posts only. */
  author?: PostAuthorDto | null;
  release?: PostRelease | null;
  /**
   * Counts reposts of the original; the repost around it has a `repostsCount` of its own.
   */
  repostsCount: number;
};

/** One post of a member. */
export type ProfilePostDto = PostMediaFields & {
  id: string;
  /** HTML. */
  content: string | null;
  createdAt: string;
  isEdited: boolean;
  /**
   * May be missing or null, unlike the author of a comment, so a post needs a fallback for the
   * name.
   */
  author?: PostAuthorDto | null;
  linkPreview: LinkPreview | null;
  release: PostRelease | null;
  smartLink: PostSmartLink | null;
  /** Set on a repost. */
  repostOfId: string | null;
  /** "ecosystem" for an editorial post. */
  repostOfType?: string | null;
  /** Null on a repost whose original was deleted. */
  repostOf: RepostOriginDto | null;
  /**
   * A like toggle answers with the new count, which can replace this one without adding or
   * subtracting 1.
   */
  likesCount: number;
  commentsCount: number;
  repostsCount: number;
  viewsCount: number;
  /**
   * Unlike `isLiked`, this is there on every post and needs no second request.
   */
  isReposted: boolean;
  /** Null or missing: to be asked for. */
  isLiked?: boolean | null;
};

/** A page of members' or of editorial posts. */
export type PostFeedPage<Post> = NumberedPage<'posts', Post>;

/** A comment with all replies under it, to any depth. */
export type PostCommentDto = {
  id: string;
  /** HTML. */
  content: string;
  createdAt: string;
  isEdited: boolean;
  likesCount: number;
  isLiked: boolean;
  /**
   * An address for reading; a new comment sends a storage key in `mediaKey` instead.
   */
  mediaUrl: string | null;
  author: PostAuthorDto;
  /**
   * The same type again, so code that counts or searches must recurse: a comment with two replies,
   * one of which has a reply, makes 1 + 2 + 1 = 4.
   */
  replies: PostCommentDto[];
};

export type PostCommentsPage = NumberedPage<'comments', PostCommentDto>;

/** The state after the toggle. */
export type LikeToggleResult = { liked: boolean; likesCount: number };

/** The state after the toggle. */
export type RepostToggleResult = { reposted: boolean; repostsCount: number };

export type CommunityLeader = {
  id: string;
  displayName: string | null;
  pseudonym: string | null;
  avatar: ImageRef | null;
  publicSlug: string | null;
  points: number;
};

/** A published smart link of the signed-in user, offered to a new post. */
export type MySmartLink = { id: string; title: string; url: string; artworkUrl: ImageRef | null };

/** Fields that don't apply are left out, never null. */
export type CreatePostBody = {
  /** HTML. */
  content: string;
  /**
   * Undefined is enough to leave a field out, because the body is written as `JSON.stringify` does
   * it and that drops such keys.
   */
  mediaUrl?: string;
  mediaUrls?: string[];
  /** The kind of the first medium. */
  mediaType?: 'image' | 'video';
  attachedReleaseId?: string;
  attachedSmartLinkId?: string;
  linkPreviewUrl?: string;
};

/**
 * `linkPreviewUrl` has three states, so don't merge undefined with null. With empty text,
 * undefined sends `{"content":""}` and the preview isn't mentioned, while null sends
 * `{"content":"","linkPreviewUrl":null}`. There are no media fields, so an edit can't carry a
 * change of media.
 */
export type PostUpdate = {
  /** HTML. */
  content: string;
  /** Only when the first link changed; null when the text has none any more. */
  linkPreviewUrl?: string | null;
};

/** Holds one attachment at most; undoing a repost sends `type` alone. */
export type RepostRequest = {
  /**
   * Says which kind of post the id in the path belongs to: a member's or an editorial one.
   */
  type: 'profile' | 'ecosystem';
  comment?: string;
  mediaUrl?: string;
  /**
   * Narrower than in `CreatePostBody`: a repost can't carry a video.
   */
  mediaType?: 'image';
  attachedReleaseId?: string;
};

export type CommentRequest = {
  postId: string;
  content: string;
  /**
   * Set for a reply and left out for a comment directly under the post.
   */
  parentCommentId?: string;
  /** The storage key of an uploaded photo. */
  mediaKey?: string;
};

export type PostFeedParams = {
  search?: string;
  page?: number;
  sortBy?: 'recommended' | 'recent' | 'popular' | 'trending';
  dateRange?: 'month';
  /**
   * Text, not a boolean like `hasMedia`: the string 'false' is truthy, so compare it with 'false'
   * instead of testing it.
   */
  includeReposts?: 'true' | 'false';
  limit?: number;
  hasMedia?: boolean;
};

/**
 * The answer names just `posts[].id`; the other fields of `ProfilePostDto` rest on the type alone.
 */
export const {
  getUrl: getProfilePostsGetFeedUrl,
  request: profilePostsGetFeed,
  getQueryKey: getProfilePostsGetFeedQueryKey,
  getQueryOptions: getProfilePostsGetFeedQueryOptions,
  useOperation: useProfilePostsGetFeed,
} = defineQuery('/profile/feed', {
  answer: page<PostFeedPage<ProfilePostDto>>('posts[].id'),
  params: type<PostFeedParams>(),
});

/**
 * The `single` segment sets this path apart from `/profile/posts/{userId}`, where the id is a
 * member's.
 */
export const {
  getUrl: getProfilePostsGetSinglePostUrl,
  request: profilePostsGetSinglePost,
  getQueryKey: getProfilePostsGetSinglePostQueryKey,
  getQueryOptions: getProfilePostsGetSinglePostQueryOptions,
  useOperation: useProfilePostsGetSinglePost,
} = defineQuery('/profile/posts/single/{postId}', { answer: record<ProfilePostDto>('id') });

/**
 * Takes a user id in the very place where the PUT and DELETE on this path take a post id. Both are
 * plain path values, so a mix-up would ask for the wrong thing.
 */
export const {
  getUrl: getProfilePostsGetPostsByUserIdUrl,
  request: profilePostsGetPostsByUserId,
  getQueryKey: getProfilePostsGetPostsByUserIdQueryKey,
  getQueryOptions: getProfilePostsGetPostsByUserIdQueryOptions,
  useOperation: useProfilePostsGetPostsByUserId,
} = defineQuery('/profile/posts/{userId}', {
  answer: page<PostFeedPage<ProfilePostDto>>('posts[].id'),
  params: type<{ page?: number; limit?: number }>(),
});

/**
 * No answer is declared, so callers can't count on getting the new post back from the call.
 */
export const {
  getUrl: getProfilePostsCreatePostUrl,
  request: profilePostsCreatePost,
  getMutationKey: getProfilePostsCreatePostMutationKey,
  getMutationOptions: getProfilePostsCreatePostMutationOptions,
  useOperation: useProfilePostsCreatePost,
} = defineMutation('profilePostsCreatePost', 'POST', '/profile/posts', {
  body: type<CreatePostBody>(),
});

/**
 * Declares no answer either; the edited post has to be read again or patched from what was sent.
 */
export const {
  getUrl: getProfilePostsUpdatePostUrl,
  request: profilePostsUpdatePost,
  getMutationKey: getProfilePostsUpdatePostMutationKey,
  getMutationOptions: getProfilePostsUpdatePostMutationOptions,
  useOperation: useProfilePostsUpdatePost,
} = defineMutation('profilePostsUpdatePost', 'PUT', '/profile/posts/{postId}', {
  body: type<PostUpdate>(),
});

/**
 * Neither body nor answer: the mutation needs just `{ postId }`.
 */
export const {
  getUrl: getProfilePostsDeletePostUrl,
  request: profilePostsDeletePost,
  getMutationKey: getProfilePostsDeletePostMutationKey,
  getMutationOptions: getProfilePostsDeletePostMutationOptions,
  useOperation: useProfilePostsDeletePost,
} = defineMutation('profilePostsDeletePost', 'DELETE', '/profile/posts/{postId}');

/**
 * The request doesn't say which state is wanted, so sending it twice undoes the first. Take
 * `liked` and `likesCount` from the answer instead of guessing them.
 */
export const {
  getUrl: getProfilePostsToggleLikeUrl,
  request: profilePostsToggleLike,
  getMutationKey: getProfilePostsToggleLikeMutationKey,
  getMutationOptions: getProfilePostsToggleLikeMutationOptions,
  useOperation: useProfilePostsToggleLike,
} = defineMutation('profilePostsToggleLike', 'POST', '/profile/posts/{postId}/like', {
  answer: record<LikeToggleResult>('liked', 'likesCount'),
});

/**
 * Fills the gap when a post's `isLiked` is null or missing; it gives no count.
 */
export const {
  getUrl: getProfilePostsGetLikeStatusUrl,
  request: profilePostsGetLikeStatus,
  getQueryKey: getProfilePostsGetLikeStatusQueryKey,
  getQueryOptions: getProfilePostsGetLikeStatusQueryOptions,
  useOperation: useProfilePostsGetLikeStatus,
} = defineQuery('/profile/posts/{postId}/like-status', {
  answer: record<{ liked: boolean }>('liked'),
});

/**
 * One operation both makes and undoes a repost, so `reposted` in the answer tells which of the two
 * happened.
 */
export const {
  getUrl: getProfilePostsToggleRepostUrl,
  request: profilePostsToggleRepost,
  getMutationKey: getProfilePostsToggleRepostMutationKey,
  getMutationOptions: getProfilePostsToggleRepostMutationOptions,
  useOperation: useProfilePostsToggleRepost,
} = defineMutation('profilePostsToggleRepost', 'POST', '/profile/posts/{postId}/repost', {
  body: type<RepostRequest>(),
  answer: record<RepostToggleResult>('reposted', 'repostsCount'),
});

/**
 * Takes many post ids in one request, so views can be gathered and sent together.
 */
export const {
  getUrl: getProfilePostsRecordFeedViewsUrl,
  request: profilePostsRecordFeedViews,
  getMutationKey: getProfilePostsRecordFeedViewsMutationKey,
  getMutationOptions: getProfilePostsRecordFeedViewsMutationOptions,
  useOperation: useProfilePostsRecordFeedViews,
} = defineMutation('profilePostsRecordFeedViews', 'POST', '/profile/posts/views', {
  body: type<{ postIds: string[] }>(),
});

/**
 * `commentsPage` names `id` and `author` for comments and for the replies under them, so both
 * levels are covered by one description.
 */
export const {
  getUrl: getProfilePostsGetCommentsUrl,
  request: profilePostsGetComments,
  getQueryKey: getProfilePostsGetCommentsQueryKey,
  getQueryOptions: getProfilePostsGetCommentsQueryOptions,
  useOperation: useProfilePostsGetComments,
} = defineQuery('/profile/posts/{postId}/comments', {
  answer: commentsPage,
  params: type<{ page?: number; limit?: number }>(),
});

/**
 * The post id goes in the body, not the path. Just the new comment's `id` is promised back, so its
 * text and author must come from what was sent or from reading the comments again.
 */
export const {
  getUrl: getProfilePostsCreateCommentUrl,
  request: profilePostsCreateComment,
  getMutationKey: getProfilePostsCreateCommentMutationKey,
  getMutationOptions: getProfilePostsCreateCommentMutationOptions,
  useOperation: useProfilePostsCreateComment,
} = defineMutation('profilePostsCreateComment', 'POST', '/profile/posts/comments', {
  body: type<CommentRequest>(),
  answer: record<{ id: string }>('id'),
});

/**
 * Works like the toggle on a post, with the same answer type, but needs the comment's id alone.
 */
export const {
  getUrl: getProfilePostsToggleCommentLikeUrl,
  request: profilePostsToggleCommentLike,
  getMutationKey: getProfilePostsToggleCommentLikeMutationKey,
  getMutationOptions: getProfilePostsToggleCommentLikeMutationOptions,
  useOperation: useProfilePostsToggleCommentLike,
} = defineMutation(
  'profilePostsToggleCommentLike',
  'POST',
  '/profile/posts/comments/{commentId}/like',
  { answer: record<LikeToggleResult>('liked', 'likesCount') },
);

/**
 * Just the text can change: the body has no place for a photo or another parent.
 */
export const {
  getUrl: getProfilePostsUpdateCommentUrl,
  request: profilePostsUpdateComment,
  getMutationKey: getProfilePostsUpdateCommentMutationKey,
  getMutationOptions: getProfilePostsUpdateCommentMutationOptions,
  useOperation: useProfilePostsUpdateComment,
} = defineMutation('profilePostsUpdateComment', 'PUT', '/profile/posts/comments/{commentId}', {
  body: type<{ content: string }>(),
});

/**
 * Needs no post id, unlike `profilePostsDeleteCommentFromPost`.
 */
export const {
  getUrl: getProfilePostsDeleteCommentUrl,
  request: profilePostsDeleteComment,
  getMutationKey: getProfilePostsDeleteCommentMutationKey,
  getMutationOptions: getProfilePostsDeleteCommentMutationOptions,
  useOperation: useProfilePostsDeleteComment,
} = defineMutation('profilePostsDeleteComment', 'DELETE', '/profile/posts/comments/{commentId}');

/**
 * A bare list without page numbers; `limit` is the one way to set its length.
 */
export const {
  getUrl: getProfilePostsGetLeadersUrl,
  request: profilePostsGetLeaders,
  getQueryKey: getProfilePostsGetLeadersQueryKey,
  getQueryOptions: getProfilePostsGetLeadersQueryOptions,
  useOperation: useProfilePostsGetLeaders,
} = defineQuery('/profile/leaders', {
  answer: list<CommunityLeader>('id', 'points'),
  params: type<{ limit?: number }>(),
});

/**
 * The `id` of an entry is what `attachedSmartLinkId` of a new post refers to, and `url` is the
 * link itself.
 */
export const {
  getUrl: getProfilePostsGetMySmartLinksUrl,
  request: profilePostsGetMySmartLinks,
  getQueryKey: getProfilePostsGetMySmartLinksQueryKey,
  getQueryOptions: getProfilePostsGetMySmartLinksQueryOptions,
  useOperation: useProfilePostsGetMySmartLinks,
} = defineQuery('/profile/smart-links', { answer: list<MySmartLink>('id', 'url') });

/**
 * The query is typed as a bare `object`, so the compiler won't catch a misspelt key, and no shape
 * is declared for the answer.
 */
export const {
  getUrl: getProfilePostsGetMyPostsUrl,
  request: profilePostsGetMyPosts,
  getQueryKey: getProfilePostsGetMyPostsQueryKey,
  getQueryOptions: getProfilePostsGetMyPostsQueryOptions,
  useOperation: useProfilePostsGetMyPosts,
} = defineQuery('/profile/posts/my/list', { params: type<object>() });

/**
 * Shares its path with `profilePostsAdjustManualViews`; the method alone decides between reading
 * and changing.
 */
export const {
  getUrl: getProfilePostsGetManualViewsUrl,
  request: profilePostsGetManualViews,
  getQueryKey: getProfilePostsGetManualViewsQueryKey,
  getQueryOptions: getProfilePostsGetManualViewsQueryOptions,
  useOperation: useProfilePostsGetManualViews,
} = defineQuery('/profile/posts/{postId}/manual-views');

/**
 * The body is open: its field names aren't checked at compile time.
 */
export const {
  getUrl: getProfilePostsAdjustManualViewsUrl,
  request: profilePostsAdjustManualViews,
  getMutationKey: getProfilePostsAdjustManualViewsMutationKey,
  getMutationOptions: getProfilePostsAdjustManualViewsMutationOptions,
  useOperation: useProfilePostsAdjustManualViews,
} = defineMutation(
  'profilePostsAdjustManualViews',
  'POST',
  '/profile/posts/{postId}/manual-views',
  { body: type<object>() },
);

/**
 * Posts to the path from which `profilePostsGetComments` reads. Its body is open, whereas
 * `profilePostsCreateComment` has a typed body and promises the new id.
 */
export const {
  getUrl: getProfilePostsCreateCommentOnPostUrl,
  request: profilePostsCreateCommentOnPost,
  getMutationKey: getProfilePostsCreateCommentOnPostMutationKey,
  getMutationOptions: getProfilePostsCreateCommentOnPostMutationOptions,
  useOperation: useProfilePostsCreateCommentOnPost,
} = defineMutation('profilePostsCreateCommentOnPost', 'POST', '/profile/posts/{postId}/comments', {
  body: type<object>(),
});

/**
 * Two path values: the request function takes the post id first and the comment id second, as the
 * path has them, while the mutation takes them by name.
 */
export const {
  getUrl: getProfilePostsDeleteCommentFromPostUrl,
  request: profilePostsDeleteCommentFromPost,
  getMutationKey: getProfilePostsDeleteCommentFromPostMutationKey,
  getMutationOptions: getProfilePostsDeleteCommentFromPostMutationOptions,
  useOperation: useProfilePostsDeleteCommentFromPost,
} = defineMutation(
  'profilePostsDeleteCommentFromPost',
  'DELETE',
  '/profile/posts/{postId}/comments/{commentId}',
);
