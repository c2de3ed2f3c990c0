package com.vuduvu.cabinet.sound;

import java.io.IOException;
import java.math.BigInteger;
import java.util.Arrays;

/** Brings stereo sound that comes piece by piece to the rate of its target. */
final class StereoResampler {
  /**
   * How far the filter looks to either side, in samples of the lower rate. From 48 kHz it keeps all
   * that can be heard, and what it lets fall back lies above that.
   */
  private static final int REACH = 32;

  /** The shape of the window: what the filter holds back is 96 dB down, the noise of 16 bits. */
  private static final double KAISER_BETA = 9.6;

  /** Enough for every place that the known rates meet; a stranger one takes the nearest. */
  private static final int MAX_PHASES = 11025;

  private final WavFile target;

  /** The next frame lies step/parts of a source frame further on. */
  private final int step;

  private final int parts;
  private final int phases;
  private final double cutoff;
  private final int reach;
  private final float[][] filters;

  /** What the filter still needs, left and right in turn, beginning with the silence before. */
  private float[] source;

  private int length;

  /** The next frame lies so far in the source: at a frame of it, and some parts beyond. */
  private int place;

  private int part;
  private final float[] result = new float[8192];

  StereoResampler(int sampleRate, WavFile target) {
    this.target = target;
    int divisor =
        BigInteger.valueOf(sampleRate).gcd(BigInteger.valueOf(WavFile.SAMPLE_RATE)).intValue();
    step = sampleRate / divisor;
    parts = WavFile.SAMPLE_RATE / divisor;
    phases = Math.min(parts, MAX_PHASES);
    filters = new float[phases + 1][];
    cutoff = Math.min(1, (double) WavFile.SAMPLE_RATE / sampleRate);
    reach = (int) Math.ceil(REACH / cutoff);
    source = new float[reach * 2];
    length = reach;
    place = reach;
  }

  void write(float[] stereo, int frameCount) throws IOException {
    if (step == parts) {
      target.write(stereo, frameCount);
      return;
    }
    if (source.length < (length + frameCount) * 2) {
      source = Arrays.copyOf(source, (length + frameCount) * 2);
    }
    System.arraycopy(stereo, 0, source, length * 2, frameCount * 2);
    length += frameCount;
    writeReady();
    int used = place - reach;
    System.arraycopy(source, used * 2, source, 0, (length - used) * 2);
    length -= used;
    place -= used;
  }

  /** With the silence behind the sound, by which its last frames come out. */
  void finish() throws IOException {
    if (step != parts) write(new float[reach * 2], reach);
  }

  /** Writes each frame that has all of its neighbours. */
  private void writeReady() throws IOException {
    int count = 0;
    while (place + reach < length) {
      int phase = (int) (((long) part * phases + parts / 2) / parts);
      if (filters[phase] == null) filters[phase] = makeFilter((double) phase / phases);
      filter(filters[phase], count++ * 2);
      part += step;
      place += part / parts;
      part %= parts;
      if (count * 2 == result.length) {
        target.write(result, count);
        count = 0;
      }
    }
    target.write(result, count);
  }

  private void filter(float[] filter, int at) {
    float[] source = this.source;
    int from = (place - reach + 1) * 2;
    float left1 = 0;
    float right1 = 0;
    float left2 = 0;
    float right2 = 0;
    // Two sums for each side: the processor adds to one while the other is still on its way.
    for (int tap = 0; tap < filter.length; tap += 2, from += 4) {
      left1 += source[from] * filter[tap];
      right1 += source[from + 1] * filter[tap];
      left2 += source[from + 2] * filter[tap + 1];
      right2 += source[from + 3] * filter[tap + 1];
    }
    result[at] = left1 + left2;
    result[at + 1] = right1 + right2;
  }

  /** A low-pass filter for one place between two frames. */
  private float[] makeFilter(double offset) {
    double[] taps = new double[reach * 2];
    double sum = 0;
    for (int tap = 0; tap < taps.length; tap++) {
      double distance = tap - reach + 1 - offset;
      double angle = Math.PI * distance * cutoff;
      double ratio = distance / reach;
      double window = bessel(KAISER_BETA * Math.sqrt(Math.max(0, 1 - ratio * ratio)));
      taps[tap] = (angle == 0 ? 1 : Math.sin(angle) / angle) * window;
      sum += taps[tap];
    }
    // Every filter as loud as the others, or the sound would tremble.
    float[] filter = new float[taps.length];
    for (int tap = 0; tap < taps.length; tap++) filter[tap] = (float) (taps[tap] / sum);
    return filter;
  }

  /** The modified Bessel function of order zero. */
  private static double bessel(double x) {
    double sum = 1;
    double term = 1;
    for (int i = 1; term > sum * 1e-12; i++) {
      term *= x * x / (4.0 * i * i);
      sum += term;
    }
    return sum;
  }
}
