import { requireOptionalNativeModule } from 'expo';

import { type AudioConverter, WavConverter } from '@/platform/wav-converter';

const converter: AudioConverter =
  requireOptionalNativeModule<AudioConverter>('VuduvuAudioConverter') ?? new WavConverter();

/** Writes a sound as the platforms take it; fails for what isn't a sound that this build can read. */
export const convertToWav: AudioConverter['convertToWavAsync'] = (sourceUri, targetUri) =>
  converter.convertToWavAsync(sourceUri, targetUri);
