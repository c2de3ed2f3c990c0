/*
 * Checks the size labels, the one-minute rule and the acceptance of picked files. The cases sit on
 * the limits, where a changed comparison or rounding would show first.
 */
import { ImageManipulator } from 'expo-image-manipulator';

import {
  describeStorySize,
  isTrimmedToMinute,
  prepareStoryMedia,
  type StoryMedia,
} from '@/modules/user-stories/lib/story-upload';

// A bare mock of the image library lets the last test prove that refused files and ready videos
// never reach it.
jest.mock('expo-image-manipulator', () => ({ ImageManipulator: { manipulate: jest.fn() } }));

const MEGABYTE = 1024 * 1024;

const film: StoryMedia = {
  id: 'film',
  uri: 'film',
  name: 'film.mp4',
  mimeType: 'video/mp4',
  sizeBytes: 100 * MEGABYTE,
  isVideo: true,
  durationSeconds: 60,
};

// A tenth of a megabyte is 104857.6 bytes, so 104857 still reads in kilobytes and 104858 does not.
// 2.25 gives 22.5 tenths, which round up to 2,3.
it.each([
  [0, '1 КБ'],
  [104857, '102 КБ'],
  [104858, '0,1 МБ'],
  [5 * MEGABYTE, '5 МБ'],
  [2.25 * MEGABYTE, '2,3 МБ'],
  [9.96 * MEGABYTE, '10 МБ'],
  [10 * MEGABYTE, '10 МБ'],
  [10.4 * MEGABYTE, '10 МБ · сожмём'],
])('%d bytes read "%s"', (bytes, text) => {
  expect(describeStorySize(bytes)).toBe(text);
});

it('says which films lose their end', () => {
  const lengths = [60, 60.5, null];
  expect(lengths.map((durationSeconds) => isTrimmedToMinute({ ...film, durationSeconds }))).toEqual(
    [false, true, false],
  );
});

it('takes what is small enough, and encodes nothing that is not', async () => {
  expect(await prepareStoryMedia(film)).toBe(film);
  const photo = { ...film, mimeType: 'image/heic', isVideo: false, sizeBytes: 100 * MEGABYTE + 1 };
  expect(await prepareStoryMedia(photo)).toBe('Файл больше 100 МБ — снимите ролик покороче');
  expect(await prepareStoryMedia({ ...film, mimeType: 'application/pdf' })).toBe(
    'Можно загрузить только фото или видео',
  );
  expect(ImageManipulator.manipulate).not.toHaveBeenCalled();
});
