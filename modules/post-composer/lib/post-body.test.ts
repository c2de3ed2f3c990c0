/*
 * Checks how a written post becomes the request body: absent attachments are left out, and the
 * text is trimmed.
 */
import { toCreatePostBody, toPostContent } from '@/modules/post-composer/lib/post-body';
import { toEditablePost } from '@/modules/posts/lib/editable-post';

const NOTHING = { releaseId: null, smartLinkId: null, linkPreviewUrl: null };

it('a new post names what it has, and nothing else', () => {
  const media = [
    { isVideo: true, url: '/film.mp4' },
    { isVideo: false, url: '/photo.jpg' },
  ];
  // The first item decides mediaType, so a video followed by a photo is sent as 'video'. A null
  // left in the body would fail toEqual.
  expect(toCreatePostBody('', media, NOTHING)).toEqual({
    content: '',
    mediaUrl: '/film.mp4',
    mediaUrls: ['/film.mp4', '/photo.jpg'],
    mediaType: 'video',
  });
  expect(toCreatePostBody('Привет', [], { ...NOTHING, releaseId: 'release' })).toEqual({
    content: 'Привет',
    attachedReleaseId: 'release',
  });
});

it('blanks at the ends of a text are left out with their formats', () => {
  expect(toPostContent(toEditablePost('<b> \nНовый</b> сингл \n'))).toBe('<b>Новый</b> сингл');
  // Blank text returns '' before its formats are read, so the empty list does no harm here.
  expect(toPostContent({ text: ' \n', formats: [] })).toBe('');
});
