import { createWavHeader } from '@/modules/release-editor/lib/wav-header';

type WavOptions = {
  name?: string;
  seconds: number;
  sampleRate?: number;
  channelCount?: number;
  bitsPerSample?: number;
};

/** A silent WAV file for a file chooser, ready for the platforms unless told otherwise. */
export function makeWav({ name = 'Song.wav', seconds, ...form }: WavOptions) {
  const { sampleRate, channelCount, bitsPerSample } = {
    sampleRate: 44100,
    channelCount: 2,
    bitsPerSample: 16,
    ...form,
  };
  const dataBytes = (seconds * sampleRate * channelCount * bitsPerSample) / 8;
  const header = createWavHeader({ sampleRate, channelCount, bitsPerSample }, dataBytes);
  const buffer = Buffer.concat([header, Buffer.alloc(dataBytes)]);
  return { name, mimeType: 'audio/wav', buffer };
}
