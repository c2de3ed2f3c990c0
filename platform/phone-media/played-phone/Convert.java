import android.content.Context;
import android.net.Uri;
import com.vuduvu.cabinet.sound.SoundConverter;

/** Convert SOURCE TARGET: prints the seconds of what it wrote. */
public class Convert {
  public static void main(String[] paths) throws Exception {
    Uri source = new Uri(paths[0]);
    System.out.println(SoundConverter.convertToWav(new Context(), source, new Uri(paths[1])));
  }
}
