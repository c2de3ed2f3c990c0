import { NativeModule } from 'expo';
import { File } from 'expo-file-system';

import type { AudioConverter } from '@/modules/release-editor/lib/audio-converter';
import { AUDIO_REQUIREMENTS } from '@/modules/release-editor/lib/audio-requirements';
import { parseWavHeader } from '@/modules/release-editor/lib/wav-header';
import { makeResampler } from '@/platform/resampler';
import { makeStereoMixer } from '@/platform/stereo-mixer';
import { WavWriter } from '@/platform/wav-writer';

const { sampleRate: targetRate } = AUDIO_REQUIREMENTS;

/** Small enough for the page to draw and take presses between two of them. */
const BLOCK_FRAMES = 5 * targetRate;

/** The rate of a sound that has lost nothing yet; null for all others. */
function readSampleRate(bytes: Uint8Array): number | null {
  const isFlac = String.fromCharCode(...bytes.subarray(0, 4)) === 'fLaC';
  if (isFlac) return new DataView(bytes.buffer).getUint32(18) >>> 12;
  return parseWavHeader(bytes, bytes.length)?.sampleRate ?? null;
}

/** The browser's own decoder, which changes rates too, but not well enough for a master. */
export class WebAudioConverter extends NativeModule implements AudioConverter {
  async convertToWavAsync(sourceUri: string, targetUri: string) {
    const source = await new File(sourceUri).bytes();
    const context = new OfflineAudioContext(1, 1, readSampleRate(source) ?? targetRate);
    const sound = await context.decodeAudioData(source.buffer);
    const channels = Array.from({ length: sound.numberOfChannels }, (_, place) =>
      sound.getChannelData(place),
    );
    const resample = makeResampler(sound.sampleRate, targetRate);
    const mixToStereo = makeStereoMixer(channels.length);

    const writer = new WavWriter(targetUri);
    try {
      for (let start = 0; start < sound.duration * targetRate; start += BLOCK_FRAMES) {
        const block = channels.map((channel) => resample(channel, start, BLOCK_FRAMES));
        await writer.write(mixToStereo(block));
        await new Promise((resolve) => setTimeout(resolve));
      }
      return writer.finish();
    } finally {
      writer.close();
    }
  }
}
