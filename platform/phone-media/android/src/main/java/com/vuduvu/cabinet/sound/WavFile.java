package com.vuduvu.cabinet.sound;

import java.io.Closeable;
import java.io.File;
import java.io.IOException;
import java.io.RandomAccessFile;
import java.nio.ByteBuffer;
import java.nio.ByteOrder;
import java.nio.charset.StandardCharsets;

/** A new file in the form that the platforms take: 44.1 kHz, 16 bits, stereo. */
final class WavFile implements Closeable {
  static final int SAMPLE_RATE = 44100;

  private static final int FRAME_BYTES = 4;
  private static final int HEADER_BYTES = 44;
  /** A WAV file counts its bytes with 32 bits. */
  private static final long MAX_FRAMES = (0xFFFFFFFFL - HEADER_BYTES) / FRAME_BYTES;

  private final RandomAccessFile file;
  private byte[] bytes = new byte[0];
  private long frameCount;

  WavFile(File target) throws IOException {
    file = new RandomAccessFile(target, "rw");
    file.setLength(0);
    file.write(new byte[HEADER_BYTES]);
  }

  /** Left and right in turn; full loudness is 1, and what lies beyond is cut. */
  void write(float[] stereo, int count) throws IOException {
    frameCount += count;
    if (frameCount > MAX_FRAMES) throw new IOException("Too long for a WAV file");
    if (bytes.length < count * FRAME_BYTES) bytes = new byte[count * FRAME_BYTES];
    for (int i = 0; i < count * 2; i++) {
      int whole = Math.max(-32768, Math.min(32767, Math.round(stereo[i] * 32768f)));
      bytes[i * 2] = (byte) whole;
      bytes[i * 2 + 1] = (byte) (whole >> 8);
    }
    file.write(bytes, 0, count * FRAME_BYTES);
  }

  /** Tells the header how long the sound has become; yields its seconds. */
  double finish() throws IOException {
    file.seek(0);
    file.write(makeHeader((int) (frameCount * FRAME_BYTES)));
    return (double) frameCount / SAMPLE_RATE;
  }

  @Override
  public void close() throws IOException {
    file.close();
  }

  private static byte[] makeHeader(int soundBytes) {
    return ByteBuffer.allocate(HEADER_BYTES)
        .order(ByteOrder.LITTLE_ENDIAN)
        .put("RIFF".getBytes(StandardCharsets.US_ASCII))
        .putInt(soundBytes + HEADER_BYTES - 8)
        .put("WAVEfmt ".getBytes(StandardCharsets.US_ASCII))
        .putInt(16)
        .putShort((short) 1)
        .putShort((short) 2)
        .putInt(SAMPLE_RATE)
        .putInt(SAMPLE_RATE * FRAME_BYTES)
        .putShort((short) FRAME_BYTES)
        .putShort((short) 16)
        .put("data".getBytes(StandardCharsets.US_ASCII))
        .putInt(soundBytes)
        .array();
  }
}
