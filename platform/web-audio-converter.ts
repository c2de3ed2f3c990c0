import { NativeModule } from 'expo';
import { File } from 'expo-file-system';

import { AUDIO_REQUIREMENTS } from '@/modules/release-editor/lib/audio-requirements';
import type { AudioConverter } from '@/platform/wav-converter';
import { WavWriter } from '@/platform/wav-writer';

const { sampleRate, channelCount } = AUDIO_REQUIREMENTS;

/** Small enough for the page to draw and take presses between two of them. */
const BLOCK_FRAMES = 5 * sampleRate;

/** The browser's own decoder and mixer, with the result in a file. */
export class WebAudioConverter extends NativeModule implements AudioConverter {
  async convertToWavAsync(sourceUri: string, targetUri: string) {
    const source = await new File(sourceUri).arrayBuffer();
    const sound = await new OfflineAudioContext(1, 1, sampleRate).decodeAudioData(source);
    const mixer = new OfflineAudioContext(channelCount, sound.length, sampleRate);
    const player = new AudioBufferSourceNode(mixer, { buffer: sound });
    player.connect(mixer.destination);
    player.start();
    const mixed = await mixer.startRendering();

    const writer = new WavWriter(targetUri);
    try {
      const [left, right] = [mixed.getChannelData(0), mixed.getChannelData(1)];
      for (let start = 0; start < mixed.length; start += BLOCK_FRAMES) {
        const end = start + BLOCK_FRAMES;
        await writer.write([left.subarray(start, end), right.subarray(start, end)]);
        await new Promise((resolve) => setTimeout(resolve));
      }
      return writer.finish();
    } finally {
      writer.close();
    }
  }
}
