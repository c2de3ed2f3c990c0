package android.media;

import android.content.Context;
import android.net.Uri;
import java.io.IOException;
import java.nio.ByteBuffer;
import java.nio.file.Files;
import java.nio.file.Paths;
import java.util.Map;

/**
 * Plays a song with its cover. The file holds only the kind of the song, and "old" for a phone whose
 * decoder knows no floats.
 */
public final class MediaExtractor {
  private static final int PIECES = 200;

  private String mime;
  private int selected = -1;
  private int next;

  public void setDataSource(Context context, Uri uri, Map<String, String> headers)
      throws IOException {
    String[] words = new String(Files.readAllBytes(Paths.get(uri.getPath()))).split(" ");
    mime = words[0];
    MediaCodec.isOld = words.length > 1;
    if (!mime.startsWith("audio/")) throw new IOException("Failed to instantiate extractor.");
  }

  public int getTrackCount() {
    return 2;
  }

  /** What the head of an AAC file tells is only half of it. */
  public MediaFormat getTrackFormat(int index) {
    return MediaFormat.createAudioFormat(index == 0 ? "image/jpeg" : mime, 24000, 1);
  }

  public void selectTrack(int index) {
    selected = index;
  }

  public int readSampleData(ByteBuffer buffer, int offset) {
    if (selected != 1) throw new IllegalStateException();
    if (next == PIECES) return -1;
    buffer.putInt(offset, next);
    return 4;
  }

  public long getSampleTime() {
    return next * 21333L;
  }

  public boolean advance() {
    return ++next < PIECES;
  }

  public void release() {}
}
