/*
 * Turns blocks of stereo samples into a 16-bit WAV file. A header for an empty sound goes first to
 * hold the place, `write` adds blocks behind it and counts their frames, and `finish` overwrites
 * the header with the true length. `close` is separate, so that a caller can release the handle
 * after a failure as well.
 */
import { File, type FileHandle, FileMode } from 'expo-file-system';

import { AUDIO_REQUIREMENTS } from '@/modules/release-editor/lib/audio-requirements';
import { createWavHeader } from '@/modules/release-editor/lib/wav-header';
import type { Stereo } from '@/platform/stereo-mixer';

const FRAME_BYTES = 4;

/**
 * A sample of 1 gives 32768, which an `Int16Array` would wrap to -32768, a loud click; here it
 * stops at 32767.
 */
const toWhole = (sample: number) => Math.max(-32768, Math.min(32767, Math.round(sample * 32768)));

/** Writes a new file piece by piece, in the form that the platforms take. */
export class WavWriter {
  private readonly handle: FileHandle;
  private frameCount = 0;

  constructor(uri: string) {
    const file = new File(uri);
    file.create();
    this.handle = file.open(FileMode.WriteOnly);
    this.writeHeader();
  }

  async write([left, right]: Stereo): Promise<void> {
    // The left side sets the length, so the right must be as long.
    const frameCount = left.length;
    const samples = new Int16Array(frameCount * 2);
    for (let frame = 0; frame < frameCount; frame += 1) {
      samples[frame * 2] = toWhole(left[frame]!);
      samples[frame * 2 + 1] = toWhole(right[frame]!);
    }
    this.frameCount += frameCount;
    await this.handle.writeBytes(new Uint8Array(samples.buffer));
  }

  /** Tells the header how long the sound has become. */
  finish(): { durationSeconds: number } {
    this.handle.offset = 0;
    this.writeHeader();
    return { durationSeconds: this.frameCount / AUDIO_REQUIREMENTS.sampleRate };
  }

  close(): void {
    this.handle.close();
  }

  private writeHeader(): void {
    const header = createWavHeader(AUDIO_REQUIREMENTS, this.frameCount * FRAME_BYTES);
    this.handle.writeBytesSync(header);
  }
}
