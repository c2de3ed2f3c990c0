import android.content.Context;
import android.graphics.Bitmap;
import android.media.MediaMetadataRetriever;
import android.net.Uri;
import com.vuduvu.cabinet.video.FrameReader;
import java.util.ArrayList;
import java.util.List;

/** ReadFrames SOURCE WIDTH HEIGHT SECOND…: prints the sizes, or the failure, and what is still open. */
public class ReadFrames {
  public static void main(String[] words) {
    List<Double> seconds = new ArrayList<>();
    for (int i = 3; i < words.length; i++) seconds.add(Double.parseDouble(words[i]));
    int maxWidth = Integer.parseInt(words[1]);
    int maxHeight = Integer.parseInt(words[2]);
    try {
      for (Bitmap frame :
          FrameReader.read(new Context(), new Uri(words[0]), seconds, maxWidth, maxHeight)) {
        System.out.println(frame.getWidth() + "x" + frame.getHeight());
      }
    } catch (Exception error) {
      System.out.println(error.getMessage());
    }
    System.out.println(MediaMetadataRetriever.openCount + " open");
  }
}
