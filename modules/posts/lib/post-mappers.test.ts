import { getPostMedia, stripLeadingTitle } from '@/modules/posts/lib/post-format';
import { fromEcosystemPost } from '@/modules/posts/lib/post-mappers';

const STORED = 'https://x/post-videos/u1/0a1b2c3d-0000-4000-8000-0123456789ab.mp4';
const BLANK_LINE = '<div><b><br></b></div>';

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
  const { title: _, ...untitled } = preview;
  expect(fromEcosystemPost({ ...post, linkPreview: preview }).linkPreview).toEqual(preview);
  expect(
    fromEcosystemPost({ ...post, linkPreview: untitled as typeof preview }).linkPreview,
  ).toBeNull();
});
