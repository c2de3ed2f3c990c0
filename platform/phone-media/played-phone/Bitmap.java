package android.graphics;

public final class Bitmap {
  private final int width;
  private final int height;
  private boolean isRecycled;

  public Bitmap(int width, int height) {
    this.width = width;
    this.height = height;
  }

  public static Bitmap createScaledBitmap(Bitmap source, int width, int height, boolean filter) {
    return new Bitmap(width, height);
  }

  public int getWidth() {
    if (isRecycled) throw new IllegalStateException();
    return width;
  }

  public int getHeight() {
    return height;
  }

  public void recycle() {
    isRecycled = true;
  }
}
