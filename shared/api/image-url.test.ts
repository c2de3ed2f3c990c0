/*
 * Checks how image references and file paths turn into addresses, as tables of input and expected
 * result. Expected addresses are built from ENV, so they follow the configured base address and
 * bucket name.
 */
import { PixelRatio } from 'react-native';

import { getApiFileUrl } from '@/shared/api/file-url';
import { getImageUrlForSize, getImageVariantUrl } from '@/shared/api/image-url';
import { ENV } from '@/shared/config/env';

const BUCKET = ENV.storageBucket;

describe('the address of an image', () => {
  // A bare key is encoded as it stands, so its percent sign becomes %25. A server path or storage
  // address is decoded first, or a%20b would be escaped twice; where decoding fails, the whole
  // path is taken as raw, hence %2520 after 50%25.
  it.each([
    ['a bare key', 'covers/x y.png', 'covers/x%20y.png'],
    ['a bare key with a percent sign', 'a%20b', 'a%2520b'],
    ['a bare key with an empty segment', 'a//b', 'a//b'],
    ['a server path', '/api/files/image/covers/a%20b.jpg', 'covers/a%20b.jpg'],
    ['a server path with an escaped slash', '/api/files/image/a%2Fb', 'a/b'],
    ['a server path that is badly escaped', '/api/files/image/50%/a%20b', '50%25/a%2520b'],
    ['a storage address', `https://s3.example.com/${BUCKET}/me%26you.jpg`, 'me%26you.jpg'],
  ])('names a variant for %s', (_, ref, path) => {
    expect(getImageVariantUrl(ref, 320)).toBe(`${ENV.apiUrl}/images/${path}?w=320`);
  });

  it.each([
    'file:///a%20b.jpg',
    'content://media/1',
    'blob:http://x/1',
    'https://example.com/a.jpg',
  ])('leaves %s alone', (ref) => expect(getImageVariantUrl(ref, 320)).toBe(ref));

  // The last two get as far as encodeKey: it refuses a ".." segment, and encodeURIComponent throws
  // on half a surrogate pair.
  it.each([
    null,
    undefined,
    '',
    '/api/files/image/',
    '/api/files/audio/a.wav',
    '../auth/logout',
    'half an emoji \ud83d.jpg',
  ])('is none for %j', (ref) => expect(getImageVariantUrl(ref, 320)).toBeNull());

  // 107 at ratio 3 needs 321 pixels, one too many for 320, so 640 is chosen; 3000 exceeds every
  // width and falls back to 2048.
  it.each([
    [0, 3, 160],
    [40, 3, 160],
    [107, 3, 640],
    [400, 2.625, 1600],
    [1000, 3, 2048],
  ])('for a view %d wide at ratio %d asks for %d pixels', (size, ratio, width) => {
    jest.spyOn(PixelRatio, 'get').mockReturnValue(ratio);
    expect(getImageUrlForSize('a', size)).toBe(`${ENV.apiUrl}/images/a?w=${width}`);
  });
});

it.each([
  ['/api/files/a%20b.wav', `${ENV.apiUrl}/files/a%20b.wav`],
  ['https://example.com/a.wav', 'https://example.com/a.wav'],
  ['/files/a.wav', null],
  ['a.wav', null],
  ['', null],
  [null, null],
])('the address of the file %j is %j', (path, address) => {
  expect(getApiFileUrl(path)).toBe(address);
});
