package com.vuduvu.cabinet.sound;

import java.io.IOException;
import java.nio.ByteBuffer;
import java.nio.ByteOrder;

/** How a sound lies in its bytes. */
final class SampleFormat {
  enum Encoding {
    WHOLE_8(1),
    WHOLE_16(2),
    WHOLE_24(3),
    WHOLE_32(4),
    FLOAT_32(4),
    FLOAT_64(8);

    final int bytes;

    Encoding(int bytes) {
      this.bytes = bytes;
    }
  }

  final int sampleRate;
  final int channelCount;
  /** One bit for each loudspeaker, as WAV files name them; 0 when nothing tells. */
  final int speakers;
  final Encoding encoding;
  final int frameBytes;

  SampleFormat(int sampleRate, int channelCount, int speakers, Encoding encoding)
      throws IOException {
    // Beyond them a header lies, and the work that it asks for would take all of the memory.
    if (sampleRate < 4000 || sampleRate > 768000) {
      throw new IOException(sampleRate + " samples a second");
    }
    if (channelCount < 1 || channelCount > 8) throw new IOException(channelCount + " channels");
    this.sampleRate = sampleRate;
    this.channelCount = channelCount;
    this.speakers = speakers;
    this.encoding = encoding;
    frameBytes = channelCount * encoding.bytes;
  }

  /** Takes so many samples from the bytes; full loudness is 1. */
  void read(ByteBuffer bytes, float[] samples, int count) {
    bytes.order(ByteOrder.LITTLE_ENDIAN);
    switch (encoding) {
      case WHOLE_8:
        for (int i = 0; i < count; i++) samples[i] = ((bytes.get() & 255) - 128) / 128f;
        break;
      case WHOLE_16:
        for (int i = 0; i < count; i++) samples[i] = bytes.getShort() / 32768f;
        break;
      case WHOLE_24:
        for (int i = 0; i < count; i++) {
          int low = bytes.get() & 255;
          samples[i] = (bytes.getShort() * 256 + low) / 8388608f;
        }
        break;
      case WHOLE_32:
        for (int i = 0; i < count; i++) samples[i] = bytes.getInt() / 2147483648f;
        break;
      case FLOAT_32:
        for (int i = 0; i < count; i++) samples[i] = bytes.getFloat();
        break;
      case FLOAT_64:
        for (int i = 0; i < count; i++) samples[i] = (float) bytes.getDouble();
        break;
    }
  }
}
