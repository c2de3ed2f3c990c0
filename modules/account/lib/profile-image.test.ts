/*
 * Checks which pictures are turned down, and how an upload ends in an address or in a
 * ProfileImageError with the text to show. The picker and the manipulator are mocked, while the
 * resized picture is a file in the cache directory, so that its removal can be checked. A test
 * queues the answer of File.upload, or breaks an earlier step, before it calls uploadProfileImage.
 */
import { File, Paths } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';

import {
  getProfileImageProblem,
  ProfileImageError,
  uploadProfileImage,
} from '@/modules/account/lib/profile-image';

jest.mock('expo-image-picker', () => ({}));
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg' },
}));

const MEGABYTE = 1024 * 1024;
const WRONG_TYPE = 'Выберите файл изображения: JPEG, PNG или WebP';

// Exactly 30 MB passes and one byte more does not. The GIF of 31 MB breaks both rules and shows
// that the type is judged first.
it.each([
  ['image/webp', undefined, null],
  ['image/jpeg', 30 * MEGABYTE, null],
  ['image/jpeg', 30 * MEGABYTE + 1, 'Файл слишком большой. Максимум 30 МБ'],
  ['image/heic', 1, WRONG_TYPE],
  ['image/gif', 31 * MEGABYTE, WRONG_TYPE],
])('answers a picture of type %s and size %s with %s', (mimeType, size, problem) => {
  expect(getProfileImageProblem({ mimeType, size })).toBe(problem);
});

describe('an upload', () => {
  const resized = new File(Paths.cache, 'resized.jpg');
  const resize = jest.fn();
  const upload = jest.spyOn(File.prototype, 'upload');
  const answer = (body: object, status = 200) =>
    upload.mockResolvedValueOnce({ status, body: JSON.stringify(body), headers: {} });

  beforeEach(() => {
    // Written anew for each test, because the upload before it has deleted the file.
    resized.writeSync('small');
    const release = () => undefined;
    const renderAsync = async () => ({ saveAsync: async () => ({ uri: resized.uri }), release });
    resize.mockReset().mockReturnValue({ renderAsync, release });
    // Only the part of the manipulator that the upload touches is built, hence the cast.
    jest.mocked(ImageManipulator.manipulate).mockReturnValue({ resize } as never);
  });

  afterEach(() => {
    // Holds after success and failure alike: the resized copy must not stay in the cache.
    expect(resized.exists).toBe(false);
  });

  it.each([
    ['in its envelope', { success: true, data: { avatarUrl: 'avatars/1.jpg' } }],
    ['bare', { avatarUrl: 'avatars/1.jpg' }],
  ])('takes the address from an answer %s', async (_, body) => {
    answer(body);
    expect(await uploadProfileImage('avatar', { uri: 'picked' })).toBe('avatars/1.jpg');
    expect(resize).toHaveBeenCalledWith({ width: 800 });
  });

  const noConnection = () => upload.mockRejectedValueOnce(new Error('ECONNRESET'));
  // Resizing throws before uploadProfileImage has a file to discard, so the file is deleted by
  // hand to satisfy the check after each test.
  const noPicture = () => {
    resized.delete();
    resize.mockImplementation(() => {
      throw new Error('Not a picture');
    });
  };

  it.each([
    ['an answer without the address', () => answer({ data: {} }), 'Ошибка загрузки баннера'],
    ['an English refusal', () => answer({ message: 'No' }, 400), 'Ошибка загрузки баннера'],
    ['a Russian refusal', () => answer({ message: 'Фон мал' }, 400), 'Фон мал'],
    ['a picture that cannot be read', noPicture, 'Ошибка загрузки баннера'],
    [
      'no connection',
      noConnection,
      'Нет связи с сервером. Проверьте интернет и попробуйте ещё раз',
    ],
  ])('explains %s', async (_, prepare, message) => {
    // The row carries a function so that its answer is queued when its own test runs. Queued while
    // the table was built, the answers would go to earlier tests.
    prepare();
    await expect(uploadProfileImage('banner', { uri: 'picked' })).rejects.toEqual(
      new ProfileImageError(message),
    );
  });
});
