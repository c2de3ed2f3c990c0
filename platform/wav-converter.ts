import { File, FileMode } from 'expo-file-system';

import { AUDIO_REQUIREMENTS } from '@/modules/release-editor/lib/audio-requirements';
import { readFileStart } from '@/modules/release-editor/lib/read-file-start';
import { findWavSound, type WavFormat } from '@/modules/release-editor/lib/wav-header';
import { makeStereoMixer, type Stereo } from '@/platform/stereo-mixer';
import { StereoResampler } from '@/platform/stereo-resampler';
import { WavWriter } from '@/platform/wav-writer';

export type AudioConverter = {
  /** The target doesn't exist yet, its folder does. */
  convertToWavAsync: (sourceUri: string, targetUri: string) => Promise<{ durationSeconds: number }>;
};

type SampleReader = (view: DataView, offset: number) => number;

const WHOLE_NUMBERS: Record<number, SampleReader> = {
  8: (view, offset) => (view.getUint8(offset) - 128) / 128,
  16: (view, offset) => view.getInt16(offset, true) / 32768,
  24: (view, offset) => (view.getUint8(offset) / 256 + view.getInt16(offset + 1, true)) / 32768,
  32: (view, offset) => view.getInt32(offset, true) / 2147483648,
};

const FLOATS: Record<number, SampleReader> = {
  32: (view, offset) => view.getFloat32(offset, true),
  64: (view, offset) => view.getFloat64(offset, true),
};

/** Yields what turns bytes of that format into two channels. */
function makeStereoReader({ isPcm, isFloat, bitsPerSample, channelCount }: WavFormat) {
  const readSample = (isPcm ? WHOLE_NUMBERS : isFloat ? FLOATS : {})[bitsPerSample];
  if (!readSample) throw new Error('Unknown samples');
  const sampleBytes = bitsPerSample / 8;
  const mixToStereo = makeStereoMixer(channelCount);

  return (bytes: Uint8Array): Stereo => {
    const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
    const frameCount = Math.floor(bytes.length / sampleBytes / channelCount);
    const channels = Array.from({ length: channelCount }, () => new Float32Array(frameCount));
    let offset = 0;
    for (let frame = 0; frame < frameCount; frame += 1) {
      for (const channel of channels) {
        channel[frame] = readSample(view, offset);
        offset += sampleBytes;
      }
    }
    return mixToStereo(channels);
  };
}

/** Beyond them a header lies, and the work that it asks for would take all of the memory. */
const SAMPLE_RATES = { min: 4000, max: 768000 };

/** Small enough to leave the app its time between two of them. */
const BLOCK_FRAMES = 4096;

/**
 * For a build without the native converter: takes WAV files of every kind. What is compressed
 * needs the system's decoders, which only native code can reach.
 */
export class WavConverter implements AudioConverter {
  async convertToWavAsync(sourceUri: string, targetUri: string) {
    const file = new File(sourceUri);
    const sound = findWavSound(await readFileStart(file), file.size);
    if (!sound) throw new Error('Not a WAV file');

    const { format, dataStart, dataBytes } = sound;
    const { sampleRate } = format;
    if (sampleRate < SAMPLE_RATES.min || sampleRate > SAMPLE_RATES.max) {
      throw new Error(`${sampleRate} samples a second`);
    }
    const readStereo = makeStereoReader(format);
    const resampler = new StereoResampler(sampleRate, AUDIO_REQUIREMENTS.sampleRate);
    const blockBytes = (BLOCK_FRAMES * format.channelCount * format.bitsPerSample) / 8;
    const handle = file.open(FileMode.ReadOnly);
    const writer = new WavWriter(targetUri);
    try {
      handle.offset = dataStart;
      for (let start = 0; start < dataBytes; start += blockBytes) {
        const bytes = await handle.readBytes(Math.min(blockBytes, dataBytes - start));
        await writer.write(resampler.push(readStereo(bytes)));
      }
      await writer.write(resampler.finish());
      return writer.finish();
    } finally {
      writer.close();
      handle.close();
    }
  }
}
