/**
 * Reads the format and length of WAV sound from the first bytes of a file, and builds the header
 * that goes before PCM samples. The parser steps from chunk to chunk, keeps the latest format it
 * has met and stops at the first data chunk after one, so the sound itself needn't be loaded.
 * Length comes from the data size and the format's own numbers, not from the stored byte rate.
 * Numbers are little-endian both ways.
 */
export type WavFormat = {
  isPcm: boolean;
  isFloat: boolean;
  channelCount: number;
  sampleRate: number;
  bitsPerSample: number;
  durationSeconds: number;
};

const PCM = 1;
const FLOAT = 3;
/** The format's real number stands further on. */
const EXTENSIBLE = 0xfffe;

const readFormat = (view: DataView, start: number, size: number) => {
  const tag = view.getUint16(start, true);
  const realTag = tag === EXTENSIBLE && size >= 26 ? view.getUint16(start + 24, true) : tag;
  return {
    isPcm: realTag === PCM,
    isFloat: realTag === FLOAT,
    channelCount: view.getUint16(start + 2, true),
    sampleRate: view.getUint32(start + 4, true),
    bitsPerSample: view.getUint16(start + 14, true),
  };
};

/** Walks through the first bytes of a file of that size; null when they lead to no WAV sound. */
export function parseWavHeader(bytes: Uint8Array, fileSize: number): WavFormat | null {
  // The bytes may be a window into a larger buffer, so the view takes over their offset and
  // length; without these it would start at the buffer's beginning.
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const readName = (start: number) => String.fromCharCode(...bytes.subarray(start, start + 4));
  if (bytes.length < 12 || readName(0) !== 'RIFF' || readName(8) !== 'WAVE') return null;

  let format: Omit<WavFormat, 'durationSeconds'> | null = null;
  let start = 12;
  while (start + 8 <= bytes.length) {
    const name = readName(start);
    const size = view.getUint32(start + 4, true);
    const body = start + 8;
    if (name === 'data' && format) {
      // Programs that write while they record leave a size that the file never reached.
      const dataBytes = Math.min(size, fileSize - body);
      // 44100 × 2 × 16 / 8 gives 176400 bytes a second, so 352800 bytes of data last 2 seconds. A
      // format with a zero in it gives a length of 0 instead of a division by zero.
      const bytesPerSecond = (format.sampleRate * format.channelCount * format.bitsPerSample) / 8;
      return { ...format, durationSeconds: bytesPerSecond > 0 ? dataBytes / bytesPerSecond : 0 };
    }
    if (name === 'fmt ' && size >= 16 && body + 16 <= bytes.length) {
      format = readFormat(view, body, size);
    }
    // Chunks start at even places, so an odd size is followed by one filler byte that the size
    // doesn't count: a body of 3 bytes moves the start on by 8 + 3 + 1 = 12.
    start = body + size + (size % 2);
  }
  return null;
}

type SampleForm = Pick<WavFormat, 'sampleRate' | 'channelCount' | 'bitsPerSample'>;

export const WAV_HEADER_BYTES = 44;

/** What stands before so many bytes of whole-number samples. */
export function createWavHeader(
  { sampleRate, channelCount, bitsPerSample }: SampleForm,
  dataBytes: number,
): Uint8Array<ArrayBuffer> {
  const view = new DataView(new ArrayBuffer(WAV_HEADER_BYTES));
  // One sample for every channel: 2 channels of 16 bits make 4 bytes.
  const frameBytes = (channelCount * bitsPerSample) / 8;
  const writeName = (start: number, name: string) =>
    [...name].forEach((sign, place) => view.setUint8(start + place, sign.charCodeAt(0)));
  writeName(0, 'RIFF');
  // This size leaves out the first 8 bytes, the name and the size itself: 36 plus the data.
  view.setUint32(4, WAV_HEADER_BYTES - 8 + dataBytes, true);
  writeName(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, PCM, true);
  view.setUint16(22, channelCount, true);
  view.setUint32(24, sampleRate, true);
  view.setUint32(28, sampleRate * frameBytes, true);
  view.setUint16(32, frameBytes, true);
  view.setUint16(34, bitsPerSample, true);
  writeName(36, 'data');
  view.setUint32(40, dataBytes, true);
  return new Uint8Array(view.buffer);
}
