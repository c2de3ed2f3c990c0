package com.vuduvu.cabinet.sound;

import android.content.Context;
import android.net.Uri;
import java.io.File;
import java.io.FileNotFoundException;
import java.io.IOException;
import java.io.InputStream;

/** Turns any sound that the phone can read into the one form that the platforms take. */
public final class SoundConverter {
  private SoundConverter() {}

  /** Yields the seconds of what it wrote. A failure leaves no file behind. */
  public static double convertToWav(Context context, Uri source, Uri target) throws IOException {
    File file = new File(target.getPath());
    boolean isWhole = false;
    try (WavFile wav = new WavFile(file)) {
      SoundWriter writer = new SoundWriter(wav);
      if (!readWav(context, source, writer)) SystemDecoder.decode(context, source, writer);
      writer.finish();
      double seconds = wav.finish();
      isWhole = true;
      return seconds;
    } finally {
      if (!isWhole) file.delete();
    }
  }

  private static boolean readWav(Context context, Uri source, SoundWriter writer)
      throws IOException {
    try (InputStream stream = context.getContentResolver().openInputStream(source)) {
      if (stream == null) throw new FileNotFoundException(source.toString());
      return new WavReader(stream).readInto(writer);
    }
  }
}
