/** How far the filter looks to either side, in samples of the lower rate. */
const REACH = 32;
/** What the filter holds back is 96 dB down, the noise of 16 bits. */
const KAISER_BETA = 9.6;

/** The modified Bessel function of order zero. */
function bessel(x: number): number {
  let sum = 1;
  let term = 1;
  for (let i = 1; term > sum * 1e-12; i += 1) {
    term *= (x / i / 2) ** 2;
    sum += term;
  }
  return sum;
}

/** A low-pass filter for one place between two samples. */
function makeFilter(offset: number, cutoff: number): Float32Array {
  const reach = Math.ceil(REACH / cutoff);
  const taps = Array.from({ length: reach * 2 }, (_, tap) => {
    const distance = tap - reach + 1 - offset;
    const angle = Math.PI * distance * cutoff;
    const window = bessel(KAISER_BETA * Math.sqrt(1 - (distance / reach) ** 2));
    return (angle === 0 ? 1 : Math.sin(angle) / angle) * window;
  });
  // Every filter as loud as the others, or the sound would tremble.
  const sum = taps.reduce((total, tap) => total + tap, 0);
  return Float32Array.from(taps, (tap) => tap / sum);
}

/** Yields what reads samples at another rate: so many, from any place on. */
export function makeResampler(sourceRate: number, targetRate: number) {
  const cutoff = Math.min(1, targetRate / sourceRate);
  const filters = new Map<number, Float32Array>();

  return (source: Float32Array, start: number, count: number): Float32Array => {
    if (sourceRate === targetRate) return source.subarray(start, start + count);
    const length = Math.ceil((source.length * targetRate) / sourceRate);
    return new Float32Array(Math.max(0, Math.min(count, length - start))).map((_, place) => {
      const time = (start + place) * sourceRate;
      const part = time % targetRate;
      const filter = filters.get(part) ?? makeFilter(part / targetRate, cutoff);
      filters.set(part, filter);
      const from = (time - part) / targetRate - filter.length / 2 + 1;
      const end = Math.min(filter.length, source.length - from);
      let sum = 0;
      for (let tap = Math.max(0, -from); tap < end; tap += 1) {
        sum += source[from + tap]! * filter[tap]!;
      }
      return sum;
    });
  };
}
