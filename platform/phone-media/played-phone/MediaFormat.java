package android.media;

import java.util.HashMap;
import java.util.Map;

public final class MediaFormat {
  public static final String KEY_MIME = "mime";
  public static final String KEY_SAMPLE_RATE = "sample-rate";
  public static final String KEY_CHANNEL_COUNT = "channel-count";
  public static final String KEY_PCM_ENCODING = "pcm-encoding";

  private final Map<String, Object> values = new HashMap<>();

  public static MediaFormat createAudioFormat(String mime, int sampleRate, int channelCount) {
    MediaFormat format = new MediaFormat();
    format.values.put(KEY_MIME, mime);
    format.setInteger(KEY_SAMPLE_RATE, sampleRate);
    format.setInteger(KEY_CHANNEL_COUNT, channelCount);
    return format;
  }

  public boolean containsKey(String name) {
    return values.containsKey(name);
  }

  public int getInteger(String name) {
    return (Integer) values.get(name);
  }

  public void setInteger(String name, int value) {
    values.put(name, value);
  }

  public String getString(String name) {
    return (String) values.get(name);
  }
}
