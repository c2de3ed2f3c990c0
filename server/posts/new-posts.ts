/*
 * Publishes a post at once, lists a member's published smart links and gives out an address for
 * uploading a film. A new post is built by writePost and joins the list that getPosts hands to
 * other endpoints. For a film, the type and size are checked and the file is announced to the
 * store before the client learns where to send it.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { getFilePath, getFiles } from '@/server/files/file-store';
import { requireCommunityAccess } from '@/server/people/community';
import { getPosts } from '@/server/posts/kept-posts';
import { getPageAddress, writePost } from '@/server/posts/write-post';
import { getLinkPages } from '@/server/smart-links/link-pages';
import type * as PostMedia from '@/shared/api/generated/endpoints/post-media/post-media';
import type * as ProfilePosts from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

const MAX_FILM_BYTES = 400 * 1024 * 1024;

const FILM_TYPES: Partial<Record<string, string>> = {
  mp4: 'video/mp4',
  mov: 'video/quicktime',
  webm: 'video/webm',
};

export const newPosts: EndpointsOf<typeof ProfilePosts & typeof PostMedia> = {
  profilePostsCreatePost: post('/profile/posts', ({ state, me, body }) => {
    // The argument is built before unshift runs, so a post that writePost throws on leaves the
    // list as it was.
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
      // The last part of the name decides, in lower case to match the keys: "Take.1.MOV" gives
      // mov.
      const contentType = FILM_TYPES[fileName.split('.').at(-1)!.toLowerCase()];
      if (!contentType) throw new Refusal(400, 'Поддерживаются видео MP4, MOV и WebM');
      // Exactly 419430400 bytes still pass.
      if (sizeBytes > MAX_FILM_BYTES) throw new Refusal(413, 'Видео больше 400 МБ');
      // Comes after both checks, so a refused film is never announced.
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
