package com.vuduvu.cabinet.sound;

/** Brings any number of channels to two, neither of them louder than its loudest source. */
final class StereoMixer {
  /**
   * The loudspeakers in the order of their bits: left, right, centre; small letters stand behind or
   * above, the bass is left out.
   */
  private static final String SPEAKERS = "LRC-lrLRclrclcrlcr";

  /** What so many channels are when nothing tells. */
  private static final String[] LAYOUTS = {
    "", "C", "LR", "LRC", "LRlr", "LRClr", "LRC-lr", "LRC-clr", "LRC-lrlr"
  };

  private final float[] leftShares;
  private final float[] rightShares;

  StereoMixer(int channelCount, int speakers) {
    String told = getLayout(speakers);
    boolean isUsable =
        told.length() == channelCount && getTotal(told, 'L') > 0 && getTotal(told, 'R') > 0;
    String layout = isUsable ? told : LAYOUTS[channelCount];
    // One measure for both sides, or the sound would move to the side with fewer sources.
    double total = Math.max(getTotal(layout, 'L'), getTotal(layout, 'R'));
    leftShares = new float[channelCount];
    rightShares = new float[channelCount];
    for (int channel = 0; channel < channelCount; channel++) {
      leftShares[channel] = (float) (getShare(layout.charAt(channel), 'L') / total);
      rightShares[channel] = (float) (getShare(layout.charAt(channel), 'R') / total);
    }
  }

  private static String getLayout(int speakers) {
    StringBuilder layout = new StringBuilder();
    for (int bit = 0; bit < SPEAKERS.length(); bit++) {
      if ((speakers >> bit & 1) != 0) layout.append(SPEAKERS.charAt(bit));
    }
    return layout.toString();
  }

  private static double getTotal(String layout, char side) {
    double total = 0;
    for (char speaker : layout.toCharArray()) total += getShare(speaker, side);
    return total;
  }

  /** What comes from both sides, or from behind, has half of its power on each. */
  private static double getShare(char speaker, char side) {
    boolean isCentre = Character.toUpperCase(speaker) == 'C';
    if (!isCentre && Character.toUpperCase(speaker) != side) return 0;
    return (isCentre ? Math.sqrt(0.5) : 1) * (Character.isLowerCase(speaker) ? Math.sqrt(0.5) : 1);
  }

  /** Yields left and right in turn. */
  void mix(float[] samples, float[] stereo, int frameCount) {
    int source = 0;
    for (int target = 0; target < frameCount * 2; target += 2) {
      float left = 0;
      float right = 0;
      for (int channel = 0; channel < leftShares.length; channel++, source++) {
        left += samples[source] * leftShares[channel];
        right += samples[source] * rightShares[channel];
      }
      stereo[target] = left;
      stereo[target + 1] = right;
    }
  }
}
