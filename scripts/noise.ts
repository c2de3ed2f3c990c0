/** The same "random" number from 0 to 1 for the same point, so that the pictures can be drawn again. */
export function hash(x: number, y: number, seed: number): number {
  let value = Math.imul(x, 374761393) ^ Math.imul(y, 668265263) ^ Math.imul(seed, 2246822519);
  value = Math.imul(value ^ (value >>> 13), 1274126177);
  value = Math.imul(value ^ (value >>> 15), 2654435761);
  return ((value ^ (value >>> 16)) >>> 0) / 2 ** 32;
}

const smooth = (t: number) => t * t * t * (t * (t * 6 - 15) + 10);
export const mix = (a: number, b: number, t: number) => a + (b - a) * t;

/** Smooth hills and valleys, one unit apart; with a period they repeat without a seam. */
export function softNoise(x: number, y: number, seed: number, period = Infinity): number {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const [u, v] = [smooth(x - left), smooth(y - top)];
  const hill = (right: number, down: number) =>
    hash((left + right) % period, (top + down) % period, seed);
  return mix(mix(hill(0, 0), hill(1, 0), u), mix(hill(0, 1), hill(1, 1), u), v);
}
