/*
 * Checks how prepareAudio treats awkward sources and what it leaves on disk. The converter is
 * mocked, while real files are written to the cache, so the folder of converted audio can be
 * listed after each outcome. That folder is cleared after every test.
 */
import { Directory, File, Paths } from 'expo-file-system';

import { makeWav } from '@/journeys/support/make-wav';
import { convertToWav } from '@/modules/release-editor/lib/audio-converter';
import { clearConvertedAudio, prepareAudio } from '@/modules/release-editor/lib/audio-file';

jest.mock('@/modules/release-editor/lib/audio-converter');

const listOwnFiles = () => new Directory(Paths.cache, 'converted-audio').list();

beforeEach(() =>
  jest.mocked(convertToWav).mockImplementation(async (_, target) => {
    // The mock creates the target as a real conversion would, so the tests can count what remains.
    new File(target).create();
    return { durationSeconds: 2 };
  }),
);
afterEach(clearConvertedAudio);

it.each<[what: string, traits: PropertyDescriptorMap]>([
  ['without a size', { size: { value: 0 } }],
  [
    'that only streams',
    {
      open: {
        value: () => {
          throw new Error('Illegal seek');
        },
      },
    },
  ],
])('works with a copy of a file %s', async (_, traits) => {
  // Own properties shadow those of the class, making this one File report a zero size or refuse to
  // open while its content stays readable.
  const file = Object.defineProperties(new File(Paths.cache, 'song.wav'), traits);
  const prepare = (wav: Parameters<typeof makeWav>[0]) => {
    file.writeSync(makeWav(wav).buffer);
    const options = { trackId: 't1', onConversionStart: () => {} };
    return prepareAudio({ file, name: 'song.wav', mimeType: null }, options);
  };
  const ready = await prepare({ seconds: 2 });
  expect(ready).toMatchObject({ durationSeconds: 2, convertedFrom: null });
  // Two seconds at 44100 frames of 4 bytes, plus a 44-byte header: 352844 bytes.
  expect(ready.file.size).toBe(2 * 44100 * 4 + 44);

  clearConvertedAudio();
  await expect(prepare({ seconds: 0.5 })).rejects.toThrow('Трек короче секунды');
  // A track that is too short must take its copy with it when it is refused.
  expect(listOwnFiles()).toEqual([]);
  // Mono has to go through the converter, and afterwards only one file may remain: the result,
  // without the working copy.
  expect(await prepare({ seconds: 2, channelCount: 1 })).toMatchObject({ durationSeconds: 2 });
  expect(listOwnFiles()).toHaveLength(1);
  // The user's own file must outlive all of this.
  expect(file.exists).toBe(true);
});

it('leaves no file behind when the conversion fails', async () => {
  // The target is created before the error, so the empty folder below proves that a half-made
  // result is deleted.
  jest.mocked(convertToWav).mockImplementation(async (_, target) => {
    new File(target).create();
    throw new Error('No room');
  });
  const file = new File(Paths.cache, 'song.mp3');
  file.writeSync('ID3');
  const options = { trackId: 't1', onConversionStart: () => {} };
  await expect(prepareAudio({ file, name: 'song.mp3', mimeType: null }, options)).rejects.toThrow(
    'Не получилось прочитать файл. Возможно, он повреждён или это не аудио',
  );
  expect(listOwnFiles()).toEqual([]);
});
