import type { Post, PostAuthor, RepostOrigin } from '@/modules/posts/lib/post';
import { ECOSYSTEM_AUTHOR, getPostMedia, stripLeadingTitle } from '@/modules/posts/lib/post-format';
import type { EcosystemPostDto } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import type {
  PostAuthorDto,
  ProfilePostDto,
  RepostOriginDto,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { getAuthorName } from '@/shared/lib/overview-format';

export const toPostAuthor = (author: PostAuthorDto | null | undefined): PostAuthor => ({
  id: author?.id ?? null,
  name: getAuthorName(author ?? {}),
  avatarKey: author?.avatar ?? null,
  badge: author?.badge ?? null,
  publicSlug: author?.publicSlug ?? null,
});

export function toLinkPreview(preview: LinkPreview | null | undefined): LinkPreview | null {
  if (!preview?.url) return null;
  const { url, siteName, title, description, imageUrl } = preview;
  return { url, siteName, title, description, imageUrl };
}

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
  smartLink: post.smartLink?.url ? post.smartLink : null,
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

const isText = (value: unknown): value is string => typeof value === 'string';
const isTextOrNull = (value: unknown) => value === null || isText(value);

/** Editors' previews are written by hand: one that lacks a field is left out. */
function readEditorialPreview(preview: LinkPreview | null | undefined): LinkPreview | null {
  const copy = toLinkPreview(preview);
  if (!copy) return null;
  const { url, siteName, title, description, imageUrl } = copy;
  const isWhole =
    isText(url) && isText(siteName) && [title, description, imageUrl].every(isTextOrNull);
  return isWhole ? copy : null;
}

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
