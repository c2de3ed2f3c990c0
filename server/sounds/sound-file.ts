import {
  createWavHeader,
  WAV_HEADER_BYTES as HEADER_BYTES,
} from '@/modules/release-editor/lib/wav-header';
import { composeLoop, SAMPLE_RATE } from '@/server/sounds/compose-loop';

const SAMPLE_BYTES = 2;
const PIECE_BYTES = 65536;

const loops = new Map<string, Uint8Array>();

function findLoop(name: string): Uint8Array {
  const loop = loops.get(name) ?? new Uint8Array(composeLoop(name).buffer);
  loops.set(name, loop);
  return loop;
}

const FORM = { sampleRate: SAMPLE_RATE, channelCount: 1, bitsPerSample: SAMPLE_BYTES * 8 };

/** A WAV file of any length that only exists while it is read: a short loop, again and again. */
export class SoundFile {
  readonly size: number;

  constructor(
    private readonly name: string,
    seconds: number,
  ) {
    this.size = HEADER_BYTES + Math.round(seconds * SAMPLE_RATE) * SAMPLE_BYTES;
  }

  /** The bytes from `start` up to `end`, made as fast as they are taken. */
  read(start: number, end: number): ReadableStream<Uint8Array> {
    let offset = start;
    return new ReadableStream({
      pull: (controller) => {
        if (offset >= end) return controller.close();
        const piece = this.readPiece(offset).subarray(0, end - offset);
        offset += piece.length;
        controller.enqueue(piece);
      },
    });
  }

  private readPiece(offset: number): Uint8Array {
    if (offset < HEADER_BYTES)
      return createWavHeader(FORM, this.size - HEADER_BYTES).subarray(offset);
    const loop = findLoop(this.name);
    const start = (offset - HEADER_BYTES) % loop.length;
    return loop.slice(start, start + PIECE_BYTES);
  }
}
