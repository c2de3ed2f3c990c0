import type { Post, PostAuthor, PostKind } from '@/modules/posts/lib/post';
import type {
  PostRelease,
  RepostRequest,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { htmlToPlainText } from '@/shared/lib/html-text';

export const REPOST_COMMENT_MAX_LENGTH = 5000;

/** The one thing that may go with a repost. */
export type RepostAttachment =
  { kind: 'photo'; uploadedUrl: string } | { kind: 'release'; releaseId: string };

/** What a repost of the post repeats: never a repost itself. */
export const getRepostTarget = ({ id, kind, repost }: Post): { id: string; kind: PostKind } =>
  repost ? { id: repost.originId, kind: repost.originKind } : { id, kind };

/** What is gone can't be reposted, but a repost of it can be taken back. */
export const isRepostAvailable = ({ repost, isReposted }: Post): boolean =>
  repost === null || repost.origin !== null || isReposted;

export function buildRepostRequest(
  type: PostKind,
  comment: string,
  attachment: RepostAttachment | null,
): RepostRequest {
  const words = comment.trim();
  return {
    type,
    ...(words && { comment: words }),
    ...(attachment?.kind === 'photo' && { mediaUrl: attachment.uploadedUrl, mediaType: 'image' }),
    ...(attachment?.kind === 'release' && { attachedReleaseId: attachment.releaseId }),
  };
}

export type RepostedPostPreview = {
  author: PostAuthor;
  title: string | null;
  text: string;
  imageUrl: string | null;
  release: PostRelease | null;
};

export function toRepostedPostPreview(post: Post): RepostedPostPreview {
  const { author, title, html, media, release } = post.repost?.origin ?? post;
  const [first] = media;
  return {
    author,
    title,
    text: htmlToPlainText(html).replace(/\s+/g, ' '),
    imageUrl: first && !first.isVideo ? first.url : null,
    release,
  };
}
