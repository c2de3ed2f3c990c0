import { randomUUID } from 'node:crypto';

import { success } from '@/server/core/answers';
import { type EndpointsOf, get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { getFilePath, getFiles } from '@/server/files/file-store';
import { requireCommunityAccess } from '@/server/people/community';
import type { Person } from '@/server/people/person';
import { getPosts } from '@/server/posts/kept-posts';
import { findPreview } from '@/server/posts/link-previews';
import { type KeptPost, makePost, toPostRelease } from '@/server/posts/make-post';
import { requireRelease } from '@/server/releases/catalogue';
import { getLinkPages, requirePage } from '@/server/smart-links/link-pages';
import type * as PostMedia from '@/shared/api/generated/endpoints/post-media/post-media';
import type * as ProfilePosts from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

const MAX_FILM_BYTES = 400 * 1024 * 1024;

const FILM_TYPES: Partial<Record<string, string>> = {
  mp4: 'video/mp4',
  mov: 'video/quicktime',
  webm: 'video/webm',
};

const getPageAddress = ({ domain, slug }: { domain: string; slug: string }) =>
  `https://${domain}/${slug}`;

function toPostSmartLink(state: State, me: Person, id: string): ProfilePosts.PostSmartLink {
  const { link } = requirePage(state, me, id);
  return {
    url: getPageAddress(link),
    title: link.title,
    artistName: link.artistName ?? undefined,
    artworkUrl: link.artworkUrl ?? null,
  };
}

/** Makes a post of what its author has sent; it stands in no list yet. */
export function writePost(
  state: State,
  me: Person,
  {
    content,
    mediaUrl,
    mediaUrls = mediaUrl ? [mediaUrl] : [],
    attachedReleaseId,
    attachedSmartLinkId,
    linkPreviewUrl,
  }: ProfilePosts.CreatePostBody,
): KeptPost {
  requireCommunityAccess(me);
  if (!content.trim() && mediaUrls.length === 0 && !attachedReleaseId && !attachedSmartLinkId) {
    throw new Refusal(400, 'Напишите что-нибудь');
  }
  return makePost({
    id: randomUUID(),
    authorId: me.profile.id,
    content,
    media: mediaUrls,
    release: attachedReleaseId ? toPostRelease(requireRelease(me, attachedReleaseId)) : null,
    smartLink: attachedSmartLinkId ? toPostSmartLink(state, me, attachedSmartLinkId) : null,
    linkPreview: linkPreviewUrl ? findPreview(linkPreviewUrl) : null,
  });
}

export const newPosts: EndpointsOf<typeof ProfilePosts & typeof PostMedia> = {
  profilePostsCreatePost: post('/profile/posts', ({ state, me, body }) => {
    getPosts(state).unshift(writePost(state, me, body));
    return success(null);
  }),

  profilePostsGetMySmartLinks: get('/profile/smart-links', ({ me }) =>
    success(
      getLinkPages(me)
        .pages.filter(({ link }) => link.isPublished)
        .map(({ link }) => ({
          id: link.id,
          title: link.title,
          url: getPageAddress(link),
          artworkUrl: link.artworkUrl ?? null,
        })),
    ),
  ),

  postMediaCreateVideoUploadUrl: post(
    '/post-media/video-upload-url',
    ({ state, me, body: { fileName, sizeBytes }, request }) => {
      requireCommunityAccess(me);
      const contentType = FILM_TYPES[fileName.split('.').at(-1)!.toLowerCase()];
      if (!contentType) throw new Refusal(400, 'Поддерживаются видео MP4, MOV и WebM');
      if (sizeBytes > MAX_FILM_BYTES) throw new Refusal(413, 'Видео больше 400 МБ');
      const path = getFilePath(
        getFiles(state).expect(`post-videos/${me.profile.id}`, fileName, contentType),
      );
      return success({
        uploadUrl: new URL(path, request.url).href,
        contentType,
        mediaUrl: new URL(path, request.url).href,
      });
    },
  ),
};
