/*
 * Resamples half a second of a sine to 44100 Hz, from lower and higher rates, and measures what
 * comes out.
 */
import { measureTone } from '@/platform/phone-media/tones';
import { makeResampler } from '@/platform/resampler';

const FREQUENCY = 10000;

it.each([32000, 48000, 96000])('keeps a tone from %d Hz pure and in time', (sampleRate) => {
  const tone = new Float32Array(sampleRate / 2).map((_, place) =>
    Math.sin((2 * Math.PI * FREQUENCY * place) / sampleRate),
  );
  const resample = makeResampler(sampleRate, 44100);
  // Piece by piece, as the converter asks for it.
  const pieces = [0, 1, 2].map((piece) => [...resample(tone, piece * 10000, 10000)]);
  // Half a second at 44100 Hz: the third piece asks for 10000 from 20000 on and gets the 2050
  // left.
  expect(pieces.flat()).toHaveLength(22050);
  const { level, delay, purity } = measureTone(pieces.flat(), FREQUENCY);
  expect(level).toBeCloseTo(1, 3);
  expect(delay).toBeCloseTo(0, 4);
  expect(purity).toBeGreaterThan(90);
});
