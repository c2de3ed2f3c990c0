package com.vuduvu.cabinet.sound;

import com.vuduvu.cabinet.sound.SampleFormat.Encoding;
import java.io.IOException;
import java.io.InputStream;
import java.nio.ByteBuffer;
import java.nio.ByteOrder;
import java.nio.charset.StandardCharsets;

/**
 * Reads uncompressed WAV files of every kind and length from a stream. The phone's own reader knows
 * floating point only since Android 10, and cuts 24 bits off instead of rounding them.
 */
final class WavReader {
  private static final int BLOCK_FRAMES = 4096;
  private static final long UNTOLD = 0xFFFFFFFFL;

  private static final int WHOLE_NUMBERS = 1;
  private static final int FLOATS = 3;
  /** The real number and the loudspeakers stand further on. */
  private static final int EXTENSIBLE = 0xFFFE;

  private final InputStream stream;
  private SampleFormat format;
  /** Files of more than 4 GB tell it in a chunk of its own. */
  private long longDataSize = Long.MAX_VALUE;

  WavReader(InputStream stream) {
    this.stream = stream;
  }

  /** False for whatever is no such file, with nothing written. */
  boolean readInto(SoundWriter writer) throws IOException {
    ByteBuffer start = read(12);
    boolean isWav = start.remaining() == 12 && getWord(start, 8).equals("WAVE");
    if (!isWav || !getWord(start, 0).matches("RIFF|RF64|BW64")) return false;

    for (ByteBuffer head = read(8); head.remaining() == 8; head = read(8)) {
      String name = getWord(head, 0);
      long size = head.getInt(4) & 0xFFFFFFFFL;
      if (name.equals("data") && format != null) {
        // A recorder that lost its power has left a zero.
        readSound(size == UNTOLD ? longDataSize : size == 0 ? Long.MAX_VALUE : size, writer);
        return true;
      }
      int wanted = name.equals("fmt ") ? 26 : name.equals("ds64") ? 16 : 0;
      ByteBuffer body = read((int) Math.min(size, wanted));
      if (name.equals("fmt ") && body.remaining() >= 16) {
        format = readFormat(body);
        if (format == null) return false;
      }
      if (name.equals("ds64") && body.remaining() == 16) longDataSize = body.getLong(8);
      skip(size + size % 2 - body.remaining());
    }
    return false;
  }

  /** Null for what is compressed. */
  private static SampleFormat readFormat(ByteBuffer body) throws IOException {
    boolean isExtensible = (body.getShort(0) & 0xFFFF) == EXTENSIBLE && body.remaining() == 26;
    Encoding encoding = getEncoding(body.getShort(isExtensible ? 24 : 0), body.getShort(14));
    int speakers = isExtensible ? body.getInt(20) : 0;
    return encoding == null
        ? null
        : new SampleFormat(body.getInt(4), body.getShort(2), speakers, encoding);
  }

  private static Encoding getEncoding(int kind, int bits) {
    // 20 bits lie in three bytes, the loudest first.
    int bytes = (bits + 7) / 8;
    if (kind == FLOATS) {
      return bytes == 4 ? Encoding.FLOAT_32 : bytes == 8 ? Encoding.FLOAT_64 : null;
    }
    if (kind != WHOLE_NUMBERS) return null;
    switch (bytes) {
      case 1:
        return Encoding.WHOLE_8;
      case 2:
        return Encoding.WHOLE_16;
      case 3:
        return Encoding.WHOLE_24;
      case 4:
        return Encoding.WHOLE_32;
      default:
        return null;
    }
  }

  /** What was written as a stream tells a size that it never had: the sound ends with the file. */
  private void readSound(long size, SoundWriter writer) throws IOException {
    int blockBytes = BLOCK_FRAMES * format.frameBytes;
    for (long rest = size; rest > 0; rest -= blockBytes) {
      ByteBuffer block = read((int) Math.min(rest, blockBytes));
      if (!block.hasRemaining()) return;
      writer.write(block, format);
    }
  }

  /** Yields less than it was asked for only at the end. */
  private ByteBuffer read(int size) throws IOException {
    byte[] bytes = new byte[size];
    int length = 0;
    while (length < size) {
      int count = stream.read(bytes, length, size - length);
      if (count < 0) break;
      length += count;
    }
    return ByteBuffer.wrap(bytes, 0, length).order(ByteOrder.LITTLE_ENDIAN);
  }

  private void skip(long size) throws IOException {
    for (long rest = size; rest > 0; rest -= 8192) {
      if (!read((int) Math.min(rest, 8192)).hasRemaining()) return;
    }
  }

  private static String getWord(ByteBuffer bytes, int at) {
    return new String(bytes.array(), at, 4, StandardCharsets.ISO_8859_1);
  }
}
