/*
 * Runs the converter from file to file on a generated tone and compares the result with the same
 * tone calculated afresh at 44100 samples a second. Further cases check that impossible rates and
 * other kinds of files are refused with a telling message.
 */
import { File, Paths } from 'expo-file-system';

import { createWavHeader, parseWavHeader } from '@/modules/release-editor/lib/wav-header';
import { WavConverter } from '@/platform/wav-converter';

const SECONDS = 0.5;
const TONE = 441;
const LOUDNESS = 0.5;

/** Half a second of a tone, at another loudness in each channel. */
function writeTone(sampleRate: number, shares: number[]): File {
  const frameCount = sampleRate * SECONDS;
  const samples = new Int16Array(frameCount * shares.length);
  for (let frame = 0; frame < frameCount; frame += 1) {
    const level = LOUDNESS * Math.sin((2 * Math.PI * TONE * frame) / sampleRate);
    shares.forEach((share, channel) => {
      // Channels are interleaved: in stereo, frame 3 fills places 6 and 7.
      samples[frame * shares.length + channel] = Math.round(level * share * 32767);
    });
  }
  const form = { sampleRate, channelCount: shares.length, bitsPerSample: 16 };
  const file = new File(Paths.cache, 'source.wav');
  file.writeSync(
    new Uint8Array([
      ...createWavHeader(form, samples.byteLength),
      ...new Uint8Array(samples.buffer),
    ]),
  );
  return file;
}

// `left` and `right` are the parts of the full tone expected on each side. The fourth of the six
// channels sounds too, but the mixer gives it no share.
it.each<[what: string, sampleRate: number, channels: number[], left: number, right: number]>([
  ['mono', 44100, [1], 1, 1],
  ['another rate', 48000, [1, 0.5], 1, 0.5],
  ['a lower rate', 22050, [1, 0.5], 1, 0.5],
  ['six channels', 96000, [1, 0, 0.5, 1, 0, 0], 0.5, 1 / 6],
])('brings %s into the form of the platforms', async (_, sampleRate, channels, left, right) => {
  const target = new File(Paths.cache, `${sampleRate}-${channels.length}.wav`);
  const result = await new WavConverter().convertToWavAsync(
    writeTone(sampleRate, channels).uri,
    target.uri,
  );

  const bytes = target.bytesSync();
  expect(parseWavHeader(bytes, bytes.length)).toMatchObject({
    isPcm: true,
    sampleRate: 44100,
    channelCount: 2,
    bitsPerSample: 16,
    durationSeconds: result.durationSeconds,
  });
  expect(result.durationSeconds).toBeCloseTo(SECONDS, 3);

  // `slice` copies, so the new buffer starts at the first sample; that of a `subarray` would still
  // hold the 44 bytes of header.
  const samples = new Int16Array(bytes.slice(44).buffer);
  // Half of the frames, as each has two samples: 44100 samples give frame 11025. There the
  // resampler's filter is far from the silence at both ends, and the 100 frames checked are one
  // full wave, 44100 / 441.
  const middle = samples.length / 4;
  for (let frame = middle; frame < middle + 100; frame += 1) {
    const level = LOUDNESS * Math.sin((2 * Math.PI * TONE * frame) / 44100);
    expect(samples[frame * 2]! / 32767).toBeCloseTo(level * left, 2);
    expect(samples[frame * 2 + 1]! / 32767).toBeCloseTo(level * right, 2);
  }
});

// Two rates below the lowest allowed and the largest that 32 bits can hold.
it.each([0, 1, 4294967295])('refuses a sound of %d samples a second', async (sampleRate) => {
  const form = { sampleRate, channelCount: 2, bitsPerSample: 24 };
  const file = new File(Paths.cache, 'liar.wav');
  file.writeSync(new Uint8Array([...createWavHeader(form, 600), ...new Uint8Array(600)]));
  // The rate is refused before a writer opens, so nothing is written to the target.
  const conversion = new WavConverter().convertToWavAsync(file.uri, `${Paths.cache.uri}liar.wav`);
  await expect(conversion).rejects.toThrow(`${sampleRate} samples a second`);
});

it('refuses what it cannot read', async () => {
  const file = new File(Paths.cache, 'song.mp3');
  file.writeSync('ID3');
  const conversion = new WavConverter().convertToWavAsync(file.uri, `${Paths.cache.uri}song.wav`);
  await expect(conversion).rejects.toThrow('Not a WAV file');
});
