package com.vuduvu.cabinet.sound;

import java.io.IOException;
import java.io.InterruptedIOException;
import java.nio.ByteBuffer;

/** Takes sound of any form piece by piece, and writes it as the platforms want it. */
final class SoundWriter {
  private final WavFile target;
  private SampleFormat format;
  private StereoMixer mixer;
  private StereoResampler resampler;
  private float[] samples = new float[0];
  private float[] stereo = new float[0];

  SoundWriter(WavFile target) {
    this.target = target;
  }

  /** Another form may come in the middle: the sound goes on in it. */
  void write(ByteBuffer sound, SampleFormat soundFormat) throws IOException {
    if (Thread.interrupted()) throw new InterruptedIOException();
    if (soundFormat != format) changeTo(soundFormat);
    int frameCount = sound.remaining() / format.frameBytes;
    int sampleCount = frameCount * format.channelCount;
    if (samples.length < sampleCount) samples = new float[sampleCount];
    if (stereo.length < frameCount * 2) stereo = new float[frameCount * 2];
    format.read(sound, samples, sampleCount);
    mixer.mix(samples, stereo, frameCount);
    resampler.write(stereo, frameCount);
  }

  void finish() throws IOException {
    if (resampler != null) resampler.finish();
  }

  private void changeTo(SampleFormat next) throws IOException {
    // Decoders announce the same rate anew: the sound would get a seam there.
    if (format == null || format.sampleRate != next.sampleRate) {
      finish();
      resampler = new StereoResampler(next.sampleRate, target);
    }
    mixer = new StereoMixer(next.channelCount, next.speakers);
    format = next;
  }
}
