import { createWavHeader, WAV_HEADER_BYTES } from '@/modules/release-editor/lib/wav-header';

/** Full loudness is 1. */
type Tone = { sampleRate: number; frequency: number; levels: number[]; seconds?: number };

/** A WAV file of half a second or longer, at another level in each channel. */
export function makeTone({ sampleRate, frequency, levels, seconds = 0.5 }: Tone): Uint8Array {
  const samples = new Int16Array(sampleRate * seconds * levels.length).map((_, place) => {
    const time = Math.floor(place / levels.length) / sampleRate;
    const level = levels[place % levels.length]!;
    return Math.round(32767 * level * Math.sin(2 * Math.PI * frequency * time));
  });
  const form = { sampleRate, channelCount: levels.length, bitsPerSample: 16 };
  return Buffer.concat([createWavHeader(form, samples.byteLength), Buffer.from(samples.buffer)]);
}

/** What stands in a WAV file of the form that the platforms take. */
export function readSides(wav: Uint8Array) {
  const samples = new Int16Array(new Uint8Array(wav).slice(WAV_HEADER_BYTES).buffer);
  const readSide = (side: number) =>
    Float64Array.from({ length: samples.length / 2 }, (_, i) => samples[i * 2 + side]! / 32768);
  return { left: readSide(0), right: readSide(1) };
}

/**
 * The tone of that frequency in a sound of 44.1 kHz: its level, how many samples it comes late, and
 * how far all else lies below it, in decibels.
 */
export function measureTone(sound: ArrayLike<number>, frequency: number) {
  const step = (2 * Math.PI * frequency) / 44100;
  // Whole waves, away from both ends: the silence there shines through every filter.
  const places = Array.from({ length: 17640 }, (_, place) => place + 2205);
  const average = (read: (place: number) => number) =>
    places.reduce((sum, place) => sum + read(place), 0) / places.length;
  const sine = 2 * average((place) => sound[place]! * Math.sin(step * place));
  const cosine = 2 * average((place) => sound[place]! * Math.cos(step * place));
  const rest = average(
    (place) =>
      (sound[place]! - sine * Math.sin(step * place) - cosine * Math.cos(step * place)) ** 2,
  );
  return {
    level: Math.hypot(sine, cosine),
    delay: -Math.atan2(cosine, sine) / step,
    purity: 10 * Math.log10((sine ** 2 + cosine ** 2) / 2 / rest),
  };
}
