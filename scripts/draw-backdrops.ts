/**
 * Draws the backdrops of the signed-in screens and the grain over them and over glass:
 * npx tsx scripts/draw-backdrops.ts
 */
import { writeFileSync } from 'node:fs';

import { drawPng, type Pixel } from './png';

const BACKDROP_SIZE = { width: 260, height: 560 };
const GRAIN_SIZE = 160;

const BACKDROPS: Record<string, [number, number, number]> = {
  'overview-backdrop': [117, 251, 188],
  'overview-backdrop-brown': [214, 160, 116],
  'overview-backdrop-coral': [255, 138, 112],
};

const GRAINS = { 'overview-grain': 10, 'glass-grain': 8 };

/** The same "random" number from 0 to 1 for the same point, so that the pictures can be drawn again. */
function hash(x: number, y: number, seed: number): number {
  let value = Math.imul(x, 374761393) ^ Math.imul(y, 668265263) ^ Math.imul(seed, 2246822519);
  value = Math.imul(value ^ (value >>> 13), 1274126177);
  value = Math.imul(value ^ (value >>> 15), 2654435761);
  return ((value ^ (value >>> 16)) >>> 0) / 2 ** 32;
}

const smooth = (t: number) => t * t * t * (t * (t * 6 - 15) + 10);
const mix = (a: number, b: number, t: number) => a + (b - a) * t;

function softNoise(x: number, y: number, seed: number): number {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const [u, v] = [smooth(x - left), smooth(y - top)];
  return mix(
    mix(hash(left, top, seed), hash(left + 1, top, seed), u),
    mix(hash(left, top + 1, seed), hash(left + 1, top + 1, seed), u),
    v,
  );
}

/** Folds of cloth in a light from the upper right. */
function silk(x: number, y: number): number {
  const sway = softNoise(x * 0.6, y * 0.5, 1) * 2 + softNoise(x * 1.4, y * 1.1, 2) * 0.7;
  const slope = (x * 0.7 + y * 1.15 + sway) * 2.1;
  const folds = 0.6 * (0.5 + 0.5 * Math.sin(slope)) + 0.4 * (0.5 + 0.5 * Math.sin(slope * 2.3 + x));
  const light = mix(0.25, 1, softNoise(x * 0.7 + 4, y * 0.5, 5));
  return folds ** 1.8 * light;
}

for (const [name, [red, green, blue]] of Object.entries(BACKDROPS)) {
  const { width, height } = BACKDROP_SIZE;
  const paint = (x: number, y: number): Pixel => {
    const light = silk((x / width) * 3, (y / width) * 3);
    return [red * light, green * light, blue * light, 255];
  };
  writeFileSync(`assets/images/${name}.png`, drawPng(width, height, paint));
}

for (const [name, strength] of Object.entries(GRAINS)) {
  const seed = name.length;
  const paint = (x: number, y: number): Pixel => {
    const shade = hash(x, y, seed) < 0.5 ? 0 : 255;
    return [shade, shade, shade, hash(x, y, seed + 1) * strength];
  };
  writeFileSync(`assets/images/${name}.png`, drawPng(GRAIN_SIZE, GRAIN_SIZE, paint));
}
