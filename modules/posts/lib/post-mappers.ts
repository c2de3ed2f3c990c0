import type { Post } from '@/modules/posts/lib/post';
import { ECOSYSTEM_AUTHOR, getPostMedia, stripLeadingTitle } from '@/modules/posts/lib/post-format';
import type { EcosystemPostDto } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';

const isText = (value: unknown): value is string => typeof value === 'string';
const isTextOrNull = (value: unknown) => value === null || isText(value);

/** Editors' previews are written by hand: one that lacks a field is left out. */
function readEditorialPreview(preview: LinkPreview | null | undefined): LinkPreview | null {
  if (!preview) return null;
  const { url, siteName, title, description, imageUrl } = preview;
  const isWhole =
    isText(url) && isText(siteName) && [title, description, imageUrl].every(isTextOrNull);
  return isWhole ? { url, siteName, title, description, imageUrl } : null;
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
