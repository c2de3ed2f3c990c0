import type { Stereo } from '@/platform/stereo-mixer';

/** How far the filter looks to either side, in samples of the lower rate. */
const REACH = 24;
/** Into how many places the way from one sample to the next is divided. */
const PHASES = 512;

const sinc = (x: number) => (x === 0 ? 1 : Math.sin(Math.PI * x) / (Math.PI * x));

/** A low-pass filter for every place between two samples. */
function makeFilters(cutoff: number, reach: number): Float32Array[] {
  return Array.from({ length: PHASES + 1 }, (_, phase) => {
    const taps = Float32Array.from({ length: reach * 2 }, (_tap, place) => {
      const distance = place - reach + 1 - phase / PHASES;
      const window = 0.5 + 0.5 * Math.cos((Math.PI * distance) / reach);
      return Math.abs(distance) < reach ? sinc(distance * cutoff) * window : 0;
    });
    // Every filter as loud as the others, or silence would be the only pure tone.
    const sum = taps.reduce((total, tap) => total + tap, 0);
    return taps.map((tap) => tap / sum);
  });
}

const join = (first: Float32Array, second: Float32Array): Float32Array => {
  const joined = new Float32Array(first.length + second.length);
  joined.set(first);
  joined.set(second, first.length);
  return joined;
};

/** Brings sound that comes piece by piece to another rate. */
export class StereoResampler {
  private readonly step: number;
  private readonly reach: number;
  private readonly filters: Float32Array[];
  /** What the filter still needs, beginning with the silence before the sound. */
  private rest: Stereo;
  /** Where the next frame lies within the rest. */
  private position: number;

  constructor(sourceRate: number, targetRate: number) {
    this.step = sourceRate / targetRate;
    const cutoff = Math.min(1, targetRate / sourceRate);
    this.reach = Math.ceil(REACH / cutoff);
    this.filters = this.step === 1 ? [] : makeFilters(cutoff, this.reach);
    this.rest = this.makeSilence();
    this.position = this.reach;
  }

  push(stereo: Stereo): Stereo {
    if (this.step === 1) return stereo;
    const left = join(this.rest[0], stereo[0]);
    const right = join(this.rest[1], stereo[1]);
    const { reach, step, filters } = this;
    const tapCount = reach * 2;
    const count = Math.max(0, Math.ceil((left.length - reach - this.position) / step));
    const result: Stereo = [new Float32Array(count), new Float32Array(count)];
    for (let frame = 0; frame < count; frame += 1) {
      const place = this.position + frame * step;
      const whole = Math.floor(place);
      const filter = filters[Math.round((place - whole) * PHASES)]!;
      let source = whole - reach + 1;
      let leftSum = 0;
      let rightSum = 0;
      // The phone's engine compiles nothing: every look-up in here lengthens the wait for a song.
      for (let tap = 0; tap < tapCount; tap += 1) {
        const share = filter[tap]!;
        leftSum += left[source]! * share;
        rightSum += right[source]! * share;
        source += 1;
      }
      result[0][frame] = leftSum;
      result[1][frame] = rightSum;
    }
    const next = this.position + count * step;
    const used = Math.max(0, Math.floor(next) - reach);
    this.rest = [left.slice(used), right.slice(used)];
    this.position = next - used;
    return result;
  }

  /** What the sound still holds, up to its last sample. */
  finish(): Stereo {
    return this.push(this.makeSilence());
  }

  private makeSilence(): Stereo {
    const length = this.step === 1 ? 0 : this.reach;
    return [new Float32Array(length), new Float32Array(length)];
  }
}
