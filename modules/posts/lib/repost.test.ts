/*
 * Checks the pure helpers behind reposting: which post a repost repeats, when the action is
 * offered, what body is sent and how the original is previewed. The cases share one mapped post,
 * which repostOf wraps into a repost with a given origin.
 */
import type { Post, RepostOrigin } from '@/modules/posts/lib/post';
import { fromProfilePost } from '@/modules/posts/lib/post-mappers';
import {
  buildRepostRequest,
  getRepostTarget,
  isRepostAvailable,
  toRepostedPostPreview,
} from '@/modules/posts/lib/repost';

const post = fromProfilePost({
  id: 'post',
  content: 'Свои слова',
  mediaUrls: [],
  isReposted: false,
} as never);

/**
 * A null origin stands for a deleted original, while originId remains; a partial one needs only
 * the fields its case reads.
 */
const repostOf = (origin: Partial<RepostOrigin> | null): Post => ({
  ...post,
  repost: { originId: 'origin', originKind: 'ecosystem', origin: origin as RepostOrigin | null },
});

it('a repost of a repost repeats the original, as long as there is one', () => {
  expect(getRepostTarget(repostOf({}))).toEqual({ id: 'origin', kind: 'ecosystem' });
  expect(isRepostAvailable(repostOf({}))).toBe(true);
  expect(isRepostAvailable(repostOf(null))).toBe(false);
  expect(isRepostAvailable({ ...repostOf(null), isReposted: true })).toBe(true);
});

it.each([
  ['  ', null, { type: 'profile' }],
  [
    ' да ',
    { kind: 'photo' as const, uploadedUrl: 'u' },
    { type: 'profile', comment: 'да', mediaUrl: 'u', mediaType: 'image' },
  ],
])('the request of a repost with "%s" and %j', (comment, attachment, request) => {
  expect(buildRepostRequest('profile', comment, attachment)).toEqual(request);
});

it('shows the original in one paragraph, and no film', () => {
  const media = [
    { url: 'film', isVideo: true },
    { url: 'photo', isVideo: false },
  ];
  // The line break collapses into a single space. The image is null although a photo follows,
  // because only the first media item is considered.
  expect(toRepostedPostPreview(repostOf({ html: 'а<br>б', media }))).toMatchObject({
    text: 'а б',
    imageUrl: null,
  });
});
