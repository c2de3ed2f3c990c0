/*
 * Checks which images go to the server as they are and which become a JPEG first, and how comment
 * photos are judged by type and size. The image manipulator is mocked: manipulate gives a source,
 * renderAsync an image, and saving answers as each test tells mockSave.
 */
import { File, Paths } from 'expo-file-system';

import { COMMENT_PHOTO_RULES, getPhotoProblem } from '@/shared/lib/photo-rules';
import { toServerImage } from '@/shared/lib/server-image';

/**
 * Jest lifts jest.mock above these lines and lets its factory use outer variables only if their
 * names start with "mock".
 */
const mockSave = jest.fn();
const mockRelease = jest.fn();

jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: () => ({
      renderAsync: async () => ({ saveAsync: mockSave, release: () => mockRelease('image') }),
      release: () => mockRelease('source'),
    }),
  },
}));

const createImage = (name: string, mimeType: string) => ({
  uri: 'a',
  name,
  mimeType,
  sizeBytes: 9,
});

it('leaves an image alone that the server takes', async () => {
  // Capitals in the type must not lead to a conversion; the very same object has to come back.
  const image = createImage('a.PNG', 'IMAGE/PNG');
  expect(await toServerImage(image)).toBe(image);
});

it.each([
  ['IMG_2041.HEIC', 'IMG_2041.jpg'],
  ['a.b.heic', 'a.b.jpg'],
  ['photo', 'photo.jpg'],
])('makes a JPEG of %s, named %s', async (name, jpegName) => {
  const copy = new File(Paths.cache, 'copy.jpg');
  // Four bytes, so the size expected below is that of the copy and not the 9 of the original.
  copy.writeSync('jpeg');
  mockSave.mockResolvedValue({ uri: copy.uri });

  expect(await toServerImage(createImage(name, 'image/heic'))).toEqual({
    uri: copy.uri,
    name: jpegName,
    mimeType: 'image/jpeg',
    sizeBytes: 4,
  });
});

it('frees what it has read, also when the phone has no room for the copy', async () => {
  // Drops the calls that earlier conversions left, as the exact list is compared below: the image
  // first, then its source.
  mockRelease.mockClear();
  mockSave.mockRejectedValueOnce(new Error('No space left'));
  await expect(toServerImage(createImage('a.heic', 'image/heic'))).rejects.toThrow('No space left');
  expect(mockRelease.mock.calls).toEqual([['image'], ['source']]);
});

// 26214400 is 25 × 1024 × 1024: a photo of exactly the limit passes, one byte more doesn't.
it.each([
  ['application/pdf', 1, 'К комментарию можно приложить только изображение'],
  ['image/png', 26214400, null],
  ['image/png', 26214401, 'Файл слишком большой — максимум 25 МБ'],
  ['image/png', null, null],
])('judges a comment photo of type %s and size %j', (mimeType, size, problem) => {
  expect(getPhotoProblem({ mimeType, size }, COMMENT_PHOTO_RULES)).toBe(problem);
});
