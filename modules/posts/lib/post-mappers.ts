/*
 * Turns the two kinds of post that the server sends, members' and editorial, into the one Post
 * shape of the app. Both mappers share the helpers for media and link previews, and fill what
 * their kind lacks with null, zero, false or an empty string. The texts of previews are checked at
 * run time, so a value of another type counts as missing.
 */
import type { Post, PostAuthor, RepostOrigin } from '@/modules/posts/lib/post';
import { ECOSYSTEM_AUTHOR, getPostMedia, stripLeadingTitle } from '@/modules/posts/lib/post-format';
import type { EcosystemPostDto } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import type {
  PostAuthorDto,
  PostSmartLink,
  ProfilePostDto,
  RepostOriginDto,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { getAuthorName } from '@/shared/lib/overview-format';
import { readWebAddress } from '@/shared/lib/web-address';

/**
 * A missing author still gives a whole one: getAuthorName names it from an empty object, and its
 * null id matches no user in isPostOwnedBy.
 */
export const toPostAuthor = (author: PostAuthorDto | null | undefined): PostAuthor => ({
  id: author?.id ?? null,
  name: getAuthorName(author ?? {}),
  avatarKey: author?.avatar ?? null,
  badge: author?.badge ?? null,
  publicSlug: author?.publicSlug ?? null,
});

/**
 * Being a type guard, it also narrows the list when used as a filter for mediaUrls.
 */
const isText = (value: unknown): value is string => typeof value === 'string';
const toText = (value: unknown): string | null => (isText(value) ? value : null);

/**
 * An address that can't be read stands for itself.
 */
const nameSite = (url: string): string => readWebAddress(url)?.host ?? url;

/** What a page doesn't tell of itself is missing, but for its site: the address names that. */
export function toLinkPreview(preview: LinkPreview | null | undefined): LinkPreview | null {
  // Without an address there is nothing to open, so an empty object from the server ends as null.
  const url = toText(preview?.url);
  if (!preview || !url) return null;
  return {
    url,
    siteName: toText(preview.siteName) ?? nameSite(url),
    title: toText(preview.title),
    description: toText(preview.description),
    imageUrl: toText(preview.imageUrl),
  };
}

/**
 * The other fields pass through as they came; the address is required, and a missing title becomes
 * the site's name.
 */
function toSmartLink(link: PostSmartLink | null | undefined): PostSmartLink | null {
  const url = toText(link?.url);
  return link && url ? { ...link, url, title: toText(link.title) ?? nameSite(url) } : null;
}

/**
 * An editorial original has a title, and its text loses a bold first line that repeats it; a
 * member's has none, so its text stays whole.
 */
const toRepostOrigin = (origin: RepostOriginDto): RepostOrigin => ({
  id: origin.id,
  createdAt: origin.createdAt,
  media: getPostMedia(origin),
  ...(origin.isEcosystem
    ? {
        kind: 'ecosystem',
        author: ECOSYSTEM_AUTHOR,
        title: origin.title || null,
        html: stripLeadingTitle(origin.content ?? '', origin.title ?? ''),
        release: null,
      }
    : {
        kind: 'profile',
        author: toPostAuthor(origin.author),
        title: null,
        html: origin.content ?? '',
        release: origin.release ?? null,
      }),
});

/**
 * The id in repostOfId makes a post a repost, not the presence of repostOf: when the original is
 * gone, origin is null while its id and kind remain.
 */
export const fromProfilePost = (post: ProfilePostDto): Post => ({
  id: post.id,
  kind: 'profile',
  author: toPostAuthor(post.author),
  title: null,
  html: post.content ?? '',
  createdAt: post.createdAt,
  isEdited: post.isEdited,
  media: getPostMedia(post),
  linkPreview: toLinkPreview(post.linkPreview),
  release: post.release ?? null,
  smartLink: toSmartLink(post.smartLink),
  repost: post.repostOfId
    ? {
        originId: post.repostOfId,
        originKind: post.repostOfType === 'ecosystem' ? 'ecosystem' : 'profile',
        origin: post.repostOf ? toRepostOrigin(post.repostOf) : null,
      }
    : null,
  likesCount: post.likesCount,
  commentsCount: post.commentsCount,
  // A repost counts the reposts of the post that it repeats.
  repostsCount: post.repostOf?.repostsCount ?? post.repostsCount,
  viewsCount: post.viewsCount,
  isReposted: post.isReposted,
  isLiked: post.isLiked ?? null,
});

/** Nobody owns an editorial post. */
export const isPostOwnedBy = ({ kind, author }: Post, userId: string | null): boolean =>
  kind === 'profile' && userId !== null && author.id === userId;

/** Editors' previews are written by hand: one that lacks a field is left out. */
function readEditorialPreview(preview: LinkPreview | null | undefined): LinkPreview | null {
  const copy = toLinkPreview(preview);
  // toLinkPreview fills gaps, so a copy that differs from its source shows that something was
  // lacking: an absent title is undefined there and null here. With no copy there is nothing to
  // compare, and null is returned.
  const isWhole = Object.entries(copy ?? {}).every(
    ([name, value]) => preview?.[name as keyof LinkPreview] === value,
  );
  return isWhole ? copy : null;
}

/**
 * Here || also steps over empty strings, so a blank publishedAt gives way to createdAt. A
 * mediaUrls that is no list becomes null, and getPostMedia then falls back to the single mediaUrl.
 */
export const fromEcosystemPost = (post: EcosystemPostDto): Post => ({
  id: post.id,
  kind: 'ecosystem',
  author: ECOSYSTEM_AUTHOR,
  title: post.title || null,
  html: stripLeadingTitle(post.content ?? '', post.title ?? ''),
  createdAt: post.publishedAt || post.createdAt || '',
  isEdited: false,
  media: getPostMedia({
    ...post,
    mediaUrls: Array.isArray(post.mediaUrls) ? post.mediaUrls.filter(isText) : null,
  }),
  linkPreview: readEditorialPreview(post.linkPreview),
  release: null,
  smartLink: null,
  repost: null,
  likesCount: post.likesCount ?? 0,
  commentsCount: post.commentsCount ?? 0,
  repostsCount: post.repostsCount,
  viewsCount: post.viewsCount ?? 0,
  isReposted: post.isReposted,
  isLiked: post.isLiked ?? null,
});
