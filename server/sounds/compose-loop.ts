import { type Random, randomFrom } from '@/server/core/random';

export const SAMPLE_RATE = 22050;

const BEATS_IN_CHORD = 8;
const STEPS_IN_BEAT = 2;

/** Four chords that go round, in semitones above the key. */
const PROGRESSIONS = [
  [
    [0, 3, 7, 10],
    [8, 12, 15, 19],
    [3, 7, 10, 14],
    [10, 14, 17, 21],
  ],
  [
    [0, 4, 7, 11],
    [9, 12, 16, 19],
    [5, 9, 12, 16],
    [7, 11, 14, 17],
  ],
  [
    [0, 3, 7, 14],
    [5, 8, 12, 15],
    [8, 12, 15, 19],
    [7, 10, 14, 17],
  ],
];

const TABLE_SIZE = 2048;

/** A curve over the shares of a whole, looked up in place of being worked out for every sample. */
const makeTable = (curve: (share: number) => number) =>
  Float32Array.from({ length: TABLE_SIZE }, (_, index) => curve(index / TABLE_SIZE));

const TONE = makeTable((share) => {
  const phase = 2 * Math.PI * share;
  return Math.sin(phase) + 0.3 * Math.sin(2 * phase) + 0.1 * Math.sin(3 * phase);
});
const PAD = makeTable((share) => Math.sin(Math.PI * share) ** 0.7);
const PLUCK = makeTable((share) => Math.min(share * 60, 1) * Math.exp(-6 * share));

type Voice = {
  start: number;
  seconds: number;
  /** Semitones above the A of 110 Hz. */
  pitch: number;
  loudness: number;
  /** How loud it is over its length. */
  swell: Float32Array;
};

/** Adds a voice to the loop; what rings past the end goes on at the start. */
function play(loop: Float32Array, { start, seconds, pitch, loudness, swell }: Voice): void {
  const length = Math.round(seconds * SAMPLE_RATE);
  const offset = Math.round(start * SAMPLE_RATE);
  const toneStep = (TABLE_SIZE * 110 * 2 ** (pitch / 12)) / SAMPLE_RATE;
  const swellStep = TABLE_SIZE / length;
  for (let index = 0; index < length; index += 1) {
    const tone = TONE[Math.floor(toneStep * index) % TABLE_SIZE]!;
    loop[(offset + index) % loop.length]! +=
      tone * loudness * swell[Math.floor(swellStep * index)]!;
  }
}

function playChord(
  loop: Float32Array,
  chord: number[],
  start: number,
  beat: number,
  random: Random,
) {
  const seconds = BEATS_IN_CHORD * beat;
  const [root = 0] = chord;
  for (const pitch of chord) {
    play(loop, { start, seconds: seconds * 1.15, pitch: pitch + 12, loudness: 0.05, swell: PAD });
  }
  for (let step = 0; step < BEATS_IN_CHORD * STEPS_IN_BEAT; step += 1) {
    const stepStart = start + (step * beat) / STEPS_IN_BEAT;
    if (step % 4 === 0) {
      play(loop, { start: stepStart, seconds: beat * 2, pitch: root, loudness: 0.2, swell: PLUCK });
    }
    if (random.between(0, 1) < 0.7) {
      const pitch = random.pick(chord) + random.pick([12, 24, 24]);
      play(loop, { start: stepStart, seconds: 1.2, pitch, loudness: 0.12, swell: PLUCK });
    }
  }
}

/** A few quiet bars that can go round for ever. The same name always gives the same music. */
export function composeLoop(name: string): Int16Array {
  const random = randomFrom(name);
  const beat = 60 / random.between(76, 104);
  const key = Math.round(random.between(0, 7));
  const progression = random.pick(PROGRESSIONS);
  const chordSeconds = BEATS_IN_CHORD * beat;

  const loop = new Float32Array(Math.round(progression.length * chordSeconds * SAMPLE_RATE));
  for (const [index, chord] of progression.entries()) {
    const pitches = chord.map((pitch) => pitch + key);
    playChord(loop, pitches, index * chordSeconds, beat, random);
  }
  return Int16Array.from(loop, (value) => Math.tanh(value * 2) * 0x7fff);
}
