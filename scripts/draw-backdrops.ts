/** Draws the backdrops of the signed-in screens: npx tsx scripts/draw-backdrops.ts */
import { writeFileSync } from 'node:fs';

import { mix, softNoise } from '@/scripts/noise';
import { drawPng, type Pixel } from '@/scripts/png';

const BACKDROP_SIZE = { width: 260, height: 560 };

const BACKDROPS: Record<string, [number, number, number]> = {
  'overview-backdrop': [117, 251, 188],
  'overview-backdrop-brown': [214, 160, 116],
  'overview-backdrop-coral': [255, 138, 112],
};

/** Folds of cloth in a light from the upper right. */
function silk(x: number, y: number): number {
  const sway = softNoise(x * 0.6, y * 0.5, 1) * 2 + softNoise(x * 1.4, y * 1.1, 2) * 0.7;
  const slope = (x * 0.7 + y * 1.15 + sway) * 2.1;
  // Each wave is shifted into 0 to 1 and the weights add up to 1, so folds stays within 0 to 1 and
  // the fractional power below never meets a negative number.
  const folds = 0.6 * (0.5 + 0.5 * Math.sin(slope)) + 0.4 * (0.5 + 0.5 * Math.sin(slope * 2.3 + x));
  const light = mix(0.25, 1, softNoise(x * 0.7 + 4, y * 0.5, 5));
  // The power deepens the shadows: 0.5 falls to about 0.29, while 1 stays 1.
  return folds ** 1.8 * light;
}

for (const [name, [red, green, blue]] of Object.entries(BACKDROPS)) {
  const { width, height } = BACKDROP_SIZE;
  const paint = (x: number, y: number): Pixel => {
    // Both are divided by the width, so the folds aren't stretched: x runs to 3, y to about 6.5.
    const light = silk((x / width) * 3, (y / width) * 3);
    return [red * light, green * light, blue * light, 255];
  };
  writeFileSync(`assets/images/${name}.png`, drawPng(width, height, paint));
}
