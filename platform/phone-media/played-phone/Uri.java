package android.net;

import java.net.URI;

public class Uri {
  private final URI uri;

  public Uri(String address) {
    uri = URI.create(address);
  }

  public String getScheme() {
    return uri.getScheme();
  }

  public String getPath() {
    return uri.getPath();
  }

  @Override
  public String toString() {
    return uri.toString();
  }
}
