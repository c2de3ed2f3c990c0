/*
 * Feeds small hand-built files to the header parser and checks the format and length it finds,
 * then checks the texts for sound that is too short, too long or too large. The builders put
 * chunks together byte by byte, so each case can change their order, size or form.
 */
import { isReadyWav, listWavProblems } from '@/modules/release-editor/lib/audio-requirements';
import { createWavHeader, parseWavHeader } from '@/modules/release-editor/lib/wav-header';

const READY = { sampleRate: 44100, channelCount: 2, bitsPerSample: 16 };
/**
 * One second of READY sound in bytes: 44100 samples × 2 channels × 2 bytes = 176400.
 */
const SECOND = 176400;

const text = (content: string) => [...content].map((sign) => sign.charCodeAt(0));
const number32 = (value: number) => [0, 8, 16, 24].map((shift) => (value >>> shift) & 255);
const chunk = (name: string, size: number, body: number[]) => [
  ...text(name),
  ...number32(size),
  ...body,
];

/**
 * Bytes 20 to 35 of a written header are the body of its format chunk, without the name and size
 * before it.
 */
const FORMAT = [...createWavHeader(READY, 0).slice(20, 36)];
/** The format whose real number stands in its 25th and 26th bytes. */
const extensible = (realTag: number) =>
  chunk('fmt ', 40, [
    0xfe,
    0xff,
    ...FORMAT.slice(2),
    ...Array(8).fill(0),
    realTag,
    ...Array(15).fill(0),
  ]);

const file = (...chunks: number[][]) =>
  Uint8Array.from([...text('RIFF'), 0, 0, 0, 0, ...text('WAVE'), ...chunks.flat()]);
const plain = chunk('fmt ', 16, FORMAT);
const data = chunk('data', SECOND, []);

it.each<[what: string, bytes: Uint8Array, isReady: boolean, seconds: number | undefined]>([
  ['a plain file', file(plain, data), true, 1],
  ['notes before the format', file(chunk('LIST', 4, [1, 2, 3, 4]), plain, data), true, 1],
  ['a chunk of odd length', file(plain, chunk('bext', 3, [1, 2, 3, 0]), data), true, 1],
  ['the extensible form of PCM', file(extensible(1), data), true, 1],
  ['the extensible form of floats', file(extensible(3), data), false, 1],
  ['a size that was never filled in', file(plain, chunk('data', 0xffffffff, [])), true, 2],
  ['sound before its format', file(data, plain), false, undefined],
  ['no sound at all', file(plain), false, undefined],
  ['another kind of file', Uint8Array.from(text('ID3 and so on')), false, undefined],
])('reads %s', (_, bytes, isReady, seconds) => {
  // The file is said to go on for two seconds past these bytes. A data chunk that declares one
  // second yields 1, while the size that was never filled in is cut to what is left and yields 2.
  const format = parseWavHeader(bytes, bytes.length + 2 * SECOND);
  expect(isReadyWav(format)).toBe(isReady);
  expect(format?.durationSeconds).toBe(seconds);
});

// The size limit itself still passes: 350 × 1024 × 1024 = 367001600. The last case is both too
// short and too large, and only the size is reported.
it.each([
  [1, 367001600, []],
  [0.5, 88244, ['Трек короче секунды']],
  [3600.1, 5000, ['Трек длиннее часа']],
  [0.5, 400000000, ['Размер файла превышает 350 МБ (текущий: 381 МБ)']],
])('judges %d s in %d bytes', (durationSeconds, size, problems) => {
  expect(listWavProblems({ durationSeconds }, size)).toEqual(problems);
});
