/*
 * Checks how posts from the server become the app's own, and the helpers for media, titles and
 * times that this relies on. Most inputs are deliberately incomplete or of the wrong type, hence
 * the casts: the mappers must still give a whole post.
 */
import { formatPostTime, getPostMedia, stripLeadingTitle } from '@/modules/posts/lib/post-format';
import { fromEcosystemPost, fromProfilePost } from '@/modules/posts/lib/post-mappers';
import type { ProfilePostDto } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

/**
 * Has the shape by which a stored video is known: its folder, an owner, a 36-character id and a
 * video extension at the very end.
 */
const STORED = 'https://x/post-videos/u1/0a1b2c3d-0000-4000-8000-0123456789ab.mp4';
const BLANK_LINE = '<div><b><br></b></div>';

// The type "video" marks the first item alone, while a stored path marks an item at any place,
// unless something follows its extension. Empty addresses go before places are counted, so "b"
// after '' becomes the first.
it.each([
  [{ mediaUrls: ['a', 'b'], mediaType: 'video' }, ['a video', 'b']],
  [{ mediaUrls: ['a', STORED], mediaType: 'image' }, ['a', `${STORED} video`]],
  [{ mediaUrls: [`${STORED}?x`] }, [`${STORED}?x`]],
  [{ mediaUrls: [], mediaUrl: 'a' }, ['a']],
  [{ mediaUrls: ['', 'b'], mediaType: 'video' }, ['b video']],
  [{ mediaUrls: [], mediaUrl: '' }, []],
  [{ mediaUrl: 'a', mediaType: 'audio' }, []],
])('media of %j', (fields, media) => {
  expect(getPostMedia(fields).map(({ url, isVideo }) => url + (isVideo ? ' video' : ''))).toEqual(
    media,
  );
});

// The bold line goes if its words, without signs and case, lie within the title: "Раздел" does,
// "Новый раздел открыт" says more and stays. A line of signs alone has no words and stays too.
it.each([
  [`<b>Новый  раздел!</b>${BLANK_LINE}<div><br/></div>Текст`, 'Новый раздел', 'Текст'],
  ['<b>Раздел</b> Текст', 'Новый раздел', 'Текст'],
  ['<b>Новый раздел открыт</b>Текст', 'Новый раздел', '<b>Новый раздел открыт</b>Текст'],
  ['<b>…</b>Текст', 'Новый раздел', '<b>…</b>Текст'],
  ['<b>Раздел</b>Текст', '', '<b>Раздел</b>Текст'],
])('%s under the title "%s"', (html, title, rest) => {
  expect(stripLeadingTitle(html, title)).toBe(rest);
});

it('an editorial post bears with whatever its editors left out', () => {
  const post = { id: '1', repostsCount: 2, isReposted: false };
  expect(fromEcosystemPost(post)).toMatchObject({
    title: null,
    html: '',
    createdAt: '',
    media: [],
    likesCount: 0,
    isLiked: null,
  });
  const preview = { url: 'u', siteName: 's', title: null, description: null, imageUrl: null };
  // Here the title key is absent, whereas preview holds it as null: the first is refused, the
  // second kept.
  const { title: _, ...untitled } = preview;
  expect(fromEcosystemPost({ ...post, linkPreview: preview }).linkPreview).toEqual(preview);
  expect(
    fromEcosystemPost({ ...post, linkPreview: untitled as typeof preview }).linkPreview,
  ).toBeNull();
});

// Neither the preview nor the smart link has an address, so both become null, even with a title at
// hand.
it("a member's post bears with what it lacks, too", () => {
  const post = { id: '1', content: null, linkPreview: {}, smartLink: { title: 'Зима' } };
  expect(fromProfilePost(post as unknown as ProfilePostDto)).toMatchObject({
    html: '',
    linkPreview: null,
    smartLink: null,
  });
});

it('a link that tells nothing of its page is shown by its address', () => {
  const url = 'https://www.example.com/r/a';
  const post = { id: '1', linkPreview: { url, title: 7 }, smartLink: { url } };
  const { linkPreview, smartLink } = fromProfilePost(post as unknown as ProfilePostDto);
  expect(linkPreview).toEqual({
    url,
    siteName: 'example.com',
    title: null,
    description: null,
    imageUrl: null,
  });
  expect(smartLink?.title).toBe('example.com');
});

// The original's 0 wins over the repost's 7, because ?? passes over null and undefined but not
// zero.
it('a repost counts the reposts of its original, which may be gone', () => {
  const origin = { id: '2', isEcosystem: false, content: '', createdAt: '', repostsCount: 0 };
  const repost = { id: '1', content: '', repostOfId: '2', repostOf: origin, repostsCount: 7 };
  expect(fromProfilePost(repost as unknown as ProfilePostDto)).toMatchObject({
    author: { id: null, name: 'Пользователь' },
    repostsCount: 0,
    repost: { originId: '2', originKind: 'profile', origin: { kind: 'profile' } },
  });
  const orphan = { ...repost, repostOf: null, repostOfType: 'ecosystem' };
  expect(fromProfilePost(orphan as unknown as ProfilePostDto)).toMatchObject({
    repostsCount: 7,
    repost: { originKind: 'ecosystem', origin: null },
  });
});

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

// The ages sit at the edges of each step, as units are rounded down: one second short of an hour
// is 59 minutes. A time in the future reads as now.
it.each([
  [-HOUR, 'сейчас'],
  [MINUTE - 1, 'сейчас'],
  [HOUR - 1, '59 мин'],
  [DAY - 1, '23 ч'],
  [7 * DAY - 1, '6 дн'],
  [7 * DAY, expect.stringMatching(/^2 мар/)],
  [365 * DAY, expect.stringMatching(/^9 мар\S* 2025$/)],
])('%p seconds ago a post was written "%s"', (seconds, text) => {
  const now = new Date('2026-03-09T12:00:00Z');
  expect(formatPostTime(new Date(now.getTime() - seconds * 1000).toISOString(), now)).toEqual(text);
});
