package android.media;

import android.view.Surface;
import java.io.IOException;
import java.nio.ByteBuffer;
import java.nio.ByteOrder;
import java.util.ArrayDeque;

/**
 * Plays a decoder that is often busy and has room for two pieces. Each gives 1024 frames of a tone,
 * louder on the left: 48 kHz, which it announces twice, and in the second half 44.1 kHz.
 */
public final class MediaCodec {
  public static final int BUFFER_FLAG_END_OF_STREAM = 4;
  public static final int INFO_OUTPUT_FORMAT_CHANGED = -2;
  public static final int INFO_TRY_AGAIN_LATER = -1;

  static boolean isOld;

  public static final class BufferInfo {
    public int flags;
    public int offset;
    public long presentationTimeUs;
    public int size;
  }

  private static final int FRAMES = 1024;
  private static final int OFFSET = 32;

  private final boolean hangs;
  private final ArrayDeque<Integer> pieces = new ArrayDeque<>();
  private final ByteBuffer input = ByteBuffer.allocateDirect(4);
  private ByteBuffer output;
  private boolean isFloat;
  private int sampleRate = 24000;
  private int announced = -1;
  private int calls;
  private double angle;

  private MediaCodec(boolean hangs) {
    this.hangs = hangs;
  }

  public static MediaCodec createDecoderByType(String type) throws IOException {
    return new MediaCodec(type.equals("audio/broken"));
  }

  public void configure(MediaFormat format, Surface surface, MediaCrypto crypto, int flags) {
    isFloat =
        format.containsKey(MediaFormat.KEY_PCM_ENCODING)
            && format.getInteger(MediaFormat.KEY_PCM_ENCODING) == AudioFormat.ENCODING_PCM_FLOAT;
    if (isFloat && isOld) throw new IllegalArgumentException();
  }

  public void start() {}

  public int dequeueInputBuffer(long timeout) {
    return pieces.size() < 2 ? 0 : INFO_TRY_AGAIN_LATER;
  }

  public ByteBuffer getInputBuffer(int index) {
    return input;
  }

  public void queueInputBuffer(int index, int offset, int size, long time, int flags) {
    pieces.add(flags == BUFFER_FLAG_END_OF_STREAM ? -1 : input.getInt(offset));
  }

  public int dequeueOutputBuffer(BufferInfo info, long timeout) {
    if (hangs || calls++ % 3 == 0 || pieces.isEmpty()) return INFO_TRY_AGAIN_LATER;
    int piece = pieces.peek();
    if (piece % 50 == 0 && announced < piece) {
      announced = piece;
      sampleRate = piece < 100 ? 48000 : 44100;
      return INFO_OUTPUT_FORMAT_CHANGED;
    }
    pieces.remove();
    info.offset = OFFSET;
    info.size = piece < 0 ? 0 : FRAMES * (isFloat ? 8 : 4);
    info.flags = piece < 0 ? BUFFER_FLAG_END_OF_STREAM : 0;
    output = ByteBuffer.allocateDirect(OFFSET + FRAMES * 8).order(ByteOrder.nativeOrder());
    output.position(OFFSET);
    for (int i = 0; i < FRAMES; i++) {
      put(Math.sin(angle) / 2);
      put(Math.sin(angle) / 4);
      angle += 2 * Math.PI * 1000 / sampleRate;
    }
    return 7;
  }

  private void put(double level) {
    if (isFloat) output.putFloat((float) level);
    else output.putShort((short) Math.round(level * 32768));
  }

  public MediaFormat getOutputFormat() {
    MediaFormat format = MediaFormat.createAudioFormat("audio/raw", sampleRate, 2);
    if (isFloat) format.setInteger(MediaFormat.KEY_PCM_ENCODING, AudioFormat.ENCODING_PCM_FLOAT);
    return format;
  }

  public ByteBuffer getOutputBuffer(int index) {
    return output.duplicate();
  }

  public void releaseOutputBuffer(int index, boolean render) {
    output = null;
  }

  public void release() {}
}
