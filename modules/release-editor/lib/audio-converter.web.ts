import { registerWebModule } from 'expo';

import type { AudioConverter } from '@/platform/wav-converter';
import { WebAudioConverter } from '@/platform/web-audio-converter';

/** The browser has no native modules: ours is registered under the name by which the phone's is found. */
const converter: AudioConverter = registerWebModule(
  WebAudioConverter as never,
  'VuduvuAudioConverter',
);

export const convertToWav: AudioConverter['convertToWavAsync'] = (sourceUri, targetUri) =>
  converter.convertToWavAsync(sourceUri, targetUri);
