/*
 * Checks the way a photo takes from picker to server, with both pickers mocked and
 * `File.prototype.upload` spied on, so that a test decides what was picked and what the server
 * says. Ids come from counters that live as long as their modules, so the numbers expected here
 * depend on the order of picks. The uploads all send one small cached file, and the failures are
 * judged by the text they end in.
 */
import * as DocumentPicker from 'expo-document-picker';
import { File, Paths } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';

import { pickFiles, pickPhotos } from '@/modules/messenger/lib/chat-attachments';
import {
  PhotoUploadError,
  pickSinglePhoto,
  uploadCommentPhoto,
  uploadPhotoFile,
  uploadRepostPhoto,
} from '@/shared/api/photo-upload';

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));
jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));

const source = new File(Paths.cache, 'picked');

/**
 * Queues one answer, which the next launch of the library uses up.
 */
const pickImages = (...assets: object[]) =>
  jest
    .mocked(ImagePicker.launchImageLibraryAsync)
    .mockResolvedValueOnce({ canceled: false, assets: assets as ImagePicker.ImagePickerAsset[] });

it('numbers what is picked and fills in what the pickers leave out', async () => {
  const photo = { uri: 'a', name: 'photo.jpg', mimeType: 'image/jpeg', size: null, isImage: true };

  pickImages({ uri: 'a' }, { uri: 'b', fileName: 'b.png', mimeType: 'image/png', fileSize: 5 });
  expect(await pickPhotos()).toEqual([
    { ...photo, id: 'attachment-1' },
    { id: 'attachment-2', uri: 'b', name: 'b.png', mimeType: 'image/png', size: 5, isImage: true },
  ]);

  // Files go on with the counter of the photos: those took 1 and 2, so this one becomes
  // `attachment-3`. The asset names no type, which is why the general one is expected.
  jest.mocked(DocumentPicker.getDocumentAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ uri: 'c', name: 'c', lastModified: 0 }],
  });
  expect(await pickFiles()).toMatchObject([
    { id: 'attachment-3', mimeType: 'application/octet-stream', isImage: false },
  ]);

  // Single photos are counted apart, hence number 1 although three attachments came before.
  pickImages({ uri: 'a' });
  expect(await pickSinglePhoto()).toEqual({ ...photo, id: 'post-photo-1' });
});

it('picks nothing when the picker was closed', async () => {
  const closed = { canceled: true, assets: null } as const;
  // A lasting answer rather than one for a single call: `pickPhotos` and `pickSinglePhoto` both
  // launch the library.
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue(closed);
  jest.mocked(DocumentPicker.getDocumentAsync).mockResolvedValue(closed);
  expect([await pickPhotos(), await pickFiles(), await pickSinglePhoto()]).toEqual([[], [], null]);
});

describe('an upload', () => {
  const photo = {
    id: 'post-photo-1',
    uri: source.uri,
    name: 'photo.jpg',
    mimeType: 'image/jpeg',
    size: 1,
    isImage: true,
  };
  const upload = jest.spyOn(File.prototype, 'upload');
  const answer = (status: number, body: object) =>
    upload.mockResolvedValueOnce({ status, body: JSON.stringify(body), headers: {} });

  // One case below deletes the file, so it is written anew before each test.
  beforeEach(() => source.writeSync('a'));

  it('yields what its feature keeps', async () => {
    const image = { key: 'posts/1.jpg', url: 'https://example.com/1.jpg' };
    answer(201, { success: true, data: image });
    expect(await uploadCommentPhoto(photo)).toEqual(image);
    // Without a `key` this is enough for a repost, which keeps the address alone; a comment photo
    // would be refused.
    answer(201, { success: true, data: { url: image.url } });
    expect(await uploadRepostPhoto(photo)).toBe(image.url);
  });

  it.each([
    [
      'an answer without a key',
      () => answer(200, { data: { url: 'a' } }),
      'Не удалось загрузить фото',
    ],
    [
      'an English refusal',
      () => answer(413, { message: 'Too large' }),
      'Не удалось загрузить фото',
    ],
    ['a Russian refusal', () => answer(413, { message: 'Фото велико' }), 'Фото велико'],
    ['a file that is gone', () => source.delete(), 'Не удалось загрузить фото'],
    [
      'no connection',
      () => upload.mockRejectedValueOnce(new Error('ECONNRESET')),
      'Нет связи с сервером. Проверьте интернет и попробуйте ещё раз',
    ],
  ])('explains %s', async (_, prepare, message) => {
    // Runs after `beforeEach` has written the file, so a deletion made here still holds when the
    // upload starts.
    prepare();
    await expect(uploadPhotoFile(photo)).rejects.toEqual(new PhotoUploadError(message));
  });
});
