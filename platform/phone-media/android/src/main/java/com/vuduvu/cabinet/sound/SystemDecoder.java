package com.vuduvu.cabinet.sound;

import android.content.Context;
import android.media.AudioFormat;
import android.media.MediaCodec;
import android.media.MediaExtractor;
import android.media.MediaFormat;
import android.net.Uri;
import com.vuduvu.cabinet.sound.SampleFormat.Encoding;
import java.io.IOException;
import java.nio.Buffer;
import java.nio.ByteBuffer;

/** Reads whatever the phone's own decoders know: MP3, FLAC, AAC, OGG and the like. */
final class SystemDecoder {
  private static final long WAIT_MICROSECONDS = 10_000;

  /** A decoder that yields nothing for so many waits has hung: ten seconds. */
  private static final int MAX_WAITS = 1000;

  private final MediaExtractor extractor;
  private final MediaCodec codec;
  private boolean isRead;

  private SystemDecoder(MediaExtractor extractor, MediaCodec codec) {
    this.extractor = extractor;
    this.codec = codec;
  }

  static void decode(Context context, Uri source, SoundWriter writer) throws IOException {
    MediaExtractor extractor = new MediaExtractor();
    try {
      extractor.setDataSource(context, source, null);
      MediaCodec codec = startDecoder(selectSound(extractor));
      try {
        new SystemDecoder(extractor, codec).readInto(writer);
      } finally {
        codec.release();
      }
    } finally {
      extractor.release();
    }
  }

  /** A song's file may hold its cover as a track of its own. */
  private static MediaFormat selectSound(MediaExtractor extractor) throws IOException {
    for (int track = 0; track < extractor.getTrackCount(); track++) {
      MediaFormat format = extractor.getTrackFormat(track);
      if (!String.valueOf(format.getString(MediaFormat.KEY_MIME)).startsWith("audio/")) continue;
      extractor.selectTrack(track);
      return format;
    }
    throw new IOException("No sound");
  }

  /** A FLAC of 24 bits would lose eight of them: floats keep them, where the decoder has any. */
  private static MediaCodec startDecoder(MediaFormat format) throws IOException {
    if (format.getString(MediaFormat.KEY_MIME).equals("audio/flac")) {
      format.setInteger(MediaFormat.KEY_PCM_ENCODING, AudioFormat.ENCODING_PCM_FLOAT);
      try {
        return start(format);
      } catch (RuntimeException refusal) {
        format.setInteger(MediaFormat.KEY_PCM_ENCODING, AudioFormat.ENCODING_PCM_16BIT);
      }
    }
    return start(format);
  }

  private static MediaCodec start(MediaFormat format) throws IOException {
    MediaCodec codec = MediaCodec.createDecoderByType(format.getString(MediaFormat.KEY_MIME));
    try {
      // The format also tells what an encoder added at both ends: the decoder takes it off.
      codec.configure(format, null, null, 0);
      codec.start();
      return codec;
    } catch (RuntimeException error) {
      codec.release();
      throw error;
    }
  }

  private void readInto(SoundWriter writer) throws IOException {
    MediaCodec.BufferInfo info = new MediaCodec.BufferInfo();
    SampleFormat format = null;
    for (int waits = 0; waits < MAX_WAITS; waits++) {
      feed();
      int place = codec.dequeueOutputBuffer(info, WAIT_MICROSECONDS);
      // Before the first sound, and where AAC turns out to hold more than its head told.
      if (place == MediaCodec.INFO_OUTPUT_FORMAT_CHANGED) format = null;
      if (place < 0) continue;

      waits = 0;
      if (info.size > 0) {
        if (format == null) format = toSampleFormat(codec.getOutputFormat());
        ByteBuffer sound = codec.getOutputBuffer(place);
        // By their old names: older phones lack those that yield a ByteBuffer.
        ((Buffer) sound).limit(info.offset + info.size);
        ((Buffer) sound).position(info.offset);
        writer.write(sound, format);
      }
      codec.releaseOutputBuffer(place, false);
      if ((info.flags & MediaCodec.BUFFER_FLAG_END_OF_STREAM) != 0) return;
    }
    throw new IOException("The decoder has stopped");
  }

  /** Hands the decoder as much as it has room for. */
  private void feed() {
    while (!isRead) {
      int place = codec.dequeueInputBuffer(0);
      if (place < 0) return;
      int size = extractor.readSampleData(codec.getInputBuffer(place), 0);
      isRead = size < 0;
      if (isRead) {
        codec.queueInputBuffer(place, 0, 0, 0, MediaCodec.BUFFER_FLAG_END_OF_STREAM);
      } else {
        codec.queueInputBuffer(place, 0, size, extractor.getSampleTime(), 0);
        extractor.advance();
      }
    }
  }

  private static SampleFormat toSampleFormat(MediaFormat format) throws IOException {
    return new SampleFormat(
        format.getInteger(MediaFormat.KEY_SAMPLE_RATE),
        format.getInteger(MediaFormat.KEY_CHANNEL_COUNT),
        0,
        format.containsKey(MediaFormat.KEY_PCM_ENCODING)
            ? toEncoding(format.getInteger(MediaFormat.KEY_PCM_ENCODING))
            : Encoding.WHOLE_16);
  }

  private static Encoding toEncoding(int encoding) throws IOException {
    switch (encoding) {
      case AudioFormat.ENCODING_PCM_8BIT:
        return Encoding.WHOLE_8;
      case AudioFormat.ENCODING_PCM_16BIT:
        return Encoding.WHOLE_16;
      case AudioFormat.ENCODING_PCM_24BIT_PACKED:
        return Encoding.WHOLE_24;
      case AudioFormat.ENCODING_PCM_32BIT:
        return Encoding.WHOLE_32;
      case AudioFormat.ENCODING_PCM_FLOAT:
        return Encoding.FLOAT_32;
      default:
        throw new IOException("Unknown samples: " + encoding);
    }
  }
}
