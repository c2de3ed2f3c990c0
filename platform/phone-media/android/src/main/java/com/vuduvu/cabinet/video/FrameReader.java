package com.vuduvu.cabinet.video;

import android.content.Context;
import android.graphics.Bitmap;
import android.media.MediaMetadataRetriever;
import android.net.Uri;
import java.io.IOException;
import java.util.ArrayList;
import java.util.Collections;
import java.util.List;

/** Takes still pictures out of a film, as the viewer would see them. */
public final class FrameReader {
  private FrameReader() {}

  /** One picture for each second asked for, in their order. Larger ones are made to fit. */
  public static List<Bitmap> read(
      Context context, Uri source, List<Double> seconds, int maxWidth, int maxHeight)
      throws IOException {
    MediaMetadataRetriever film = new MediaMetadataRetriever();
    try {
      open(film, context, source);
      List<Bitmap> frames = new ArrayList<>();
      for (double second : seconds) {
        Bitmap frame =
            film.getFrameAtTime((long) (second * 1e6), MediaMetadataRetriever.OPTION_CLOSEST);
        if (frame == null) throw new IOException("No picture at " + second + " s");
        frames.add(fit(frame, maxWidth, maxHeight));
      }
      return frames;
    } finally {
      film.release();
    }
  }

  private static void open(MediaMetadataRetriever film, Context context, Uri source) {
    if (String.valueOf(source.getScheme()).startsWith("http")) {
      film.setDataSource(source.toString(), Collections.emptyMap());
    } else {
      film.setDataSource(context, source);
    }
  }

  private static Bitmap fit(Bitmap frame, int maxWidth, int maxHeight) {
    double scale =
        Math.min((double) maxWidth / frame.getWidth(), (double) maxHeight / frame.getHeight());
    if (scale >= 1) return frame;
    int width = Math.max(1, (int) Math.round(frame.getWidth() * scale));
    int height = Math.max(1, (int) Math.round(frame.getHeight() * scale));
    Bitmap smaller = Bitmap.createScaledBitmap(frame, width, height, true);
    // Of a dozen large ones the memory would be full before Android clears it up.
    frame.recycle();
    return smaller;
  }
}
