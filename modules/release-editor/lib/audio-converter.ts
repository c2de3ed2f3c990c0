import { requireNativeModule } from 'expo';

export type AudioConverter = {
  /** The target doesn't exist yet, its folder does. */
  convertToWavAsync: (sourceUri: string, targetUri: string) => Promise<{ durationSeconds: number }>;
};

/** Writes a sound as the platforms take it; fails for what isn't a sound that the phone can read. */
export const convertToWav: AudioConverter['convertToWavAsync'] = async (sourceUri, targetUri) =>
  requireNativeModule<AudioConverter>('VuduvuAudioConverter').convertToWavAsync(
    sourceUri,
    targetUri,
  );
