import { NativeModule } from 'expo';
import { File } from 'expo-file-system';

import { AUDIO_REQUIREMENTS } from '@/modules/release-editor/lib/audio-requirements';
import { makeStereoMixer } from '@/platform/stereo-mixer';
import type { AudioConverter } from '@/platform/wav-converter';
import { WavWriter } from '@/platform/wav-writer';

const { sampleRate } = AUDIO_REQUIREMENTS;

/** Small enough for the page to draw and take presses between two of them. */
const BLOCK_FRAMES = 5 * sampleRate;

/** The browser's own decoder, which also brings the sound to the right rate. */
export class WebAudioConverter extends NativeModule implements AudioConverter {
  async convertToWavAsync(sourceUri: string, targetUri: string) {
    const source = await new File(sourceUri).arrayBuffer();
    const sound = await new OfflineAudioContext(1, 1, sampleRate).decodeAudioData(source);
    const channels = Array.from({ length: sound.numberOfChannels }, (_, place) =>
      sound.getChannelData(place),
    );
    const mixToStereo = makeStereoMixer(channels.length);

    const writer = new WavWriter(targetUri);
    try {
      for (let start = 0; start < sound.length; start += BLOCK_FRAMES) {
        const block = channels.map((channel) => channel.subarray(start, start + BLOCK_FRAMES));
        await writer.write(mixToStereo(block));
        await new Promise((resolve) => setTimeout(resolve));
      }
      return writer.finish();
    } finally {
      writer.close();
    }
  }
}
