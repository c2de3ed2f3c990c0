package android.media;

import android.content.Context;
import android.graphics.Bitmap;
import android.net.Uri;
import java.io.IOException;
import java.io.UncheckedIOException;
import java.nio.file.Files;
import java.nio.file.Paths;
import java.util.Map;

/** Plays a film whose file holds only the width, the height and the seconds of its picture. */
public final class MediaMetadataRetriever {
  public static final int OPTION_CLOSEST = 3;

  /** Those that hold a decoder. */
  public static int openCount;

  private int[] film;

  public MediaMetadataRetriever() {
    openCount++;
  }

  public void setDataSource(Context context, Uri uri) {
    if (uri.toString().startsWith("http")) throw new IllegalArgumentException("No provider");
    open(uri.getPath());
  }

  public void setDataSource(String address, Map<String, String> headers) {
    open(new Uri(address).getPath());
  }

  private void open(String path) {
    try {
      String[] words = new String(Files.readAllBytes(Paths.get(path))).split(" ");
      film = new int[words.length];
      for (int i = 0; i < words.length; i++) film[i] = Integer.parseInt(words[i]);
    } catch (IOException error) {
      throw new UncheckedIOException(error);
    }
  }

  public Bitmap getFrameAtTime(long microseconds, int option) {
    return microseconds < film[2] * 1000000L ? new Bitmap(film[0], film[1]) : null;
  }

  public void release() throws IOException {
    openCount--;
  }
}
