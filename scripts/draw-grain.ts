/** Draws the tiles of film grain and fog: npx tsx scripts/draw-grain.ts */
import { writeFileSync } from 'node:fs';

import { hash, softNoise } from '@/scripts/noise';
import { drawPng, type Pixel } from '@/scripts/png';

const GRAIN_SIZE = 160;
const FOG_SIZE = 256;

/** How opaque the strongest specks are, from 0 to 255. */
const GRAINS = { grain: 14, 'overview-grain': 10, 'glass-grain': 8 };

const saveTile = (name: string, size: number, paint: (x: number, y: number) => Pixel) =>
  writeFileSync(`assets/images/${name}.png`, drawPng(size, size, paint));

for (const [name, strength] of Object.entries(GRAINS)) {
  const seed = name.length;
  saveTile(name, GRAIN_SIZE, (x, y) => {
    const shade = hash(x, y, seed) < 0.5 ? 0 : 255;
    return [shade, shade, shade, hash(x, y, seed + 1) * strength];
  });
}

/** Wide banks of mist with finer ones in them. */
saveTile('grain-fog', FOG_SIZE, (x, y) => {
  const density = [2, 4, 8].reduce(
    (sum, banks, index) =>
      sum +
      softNoise((x / FOG_SIZE) * banks, (y / FOG_SIZE) * banks, index, banks) / 2 ** (index + 1),
    0,
  );
  return [255, 255, 255, density ** 2 * 90];
});
