import type { PostMedia } from '@/modules/post-composer/lib/post-media';
import { type EditablePost, toPostHtml, trimEditablePost } from '@/modules/posts/lib/editable-post';
import type { CreatePostBody } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

export const hasPostText = ({ text }: EditablePost): boolean => text.trim() !== '';

export const toPostContent = (post: EditablePost): string =>
  hasPostText(post) ? toPostHtml(trimEditablePost(post)) : '';

/** What goes with the text of a post; ids and the address are null where there is none. */
export type PostAttachments = {
  releaseId: string | null;
  smartLinkId: string | null;
  linkPreviewUrl: string | null;
};

export type StoredMedia = Pick<PostMedia, 'isVideo'> & { url: string };

/** What doesn't apply is left out: the server takes no nulls here. */
export const toCreatePostBody = (
  content: string,
  media: readonly StoredMedia[],
  { releaseId, smartLinkId, linkPreviewUrl }: PostAttachments,
): CreatePostBody => {
  const [first] = media;
  return {
    content,
    ...(first && {
      mediaUrl: first.url,
      mediaUrls: media.map(({ url }) => url),
      mediaType: first.isVideo ? 'video' : 'image',
    }),
    ...(releaseId && { attachedReleaseId: releaseId }),
    ...(smartLinkId && { attachedSmartLinkId: smartLinkId }),
    ...(linkPreviewUrl && { linkPreviewUrl }),
  };
};
