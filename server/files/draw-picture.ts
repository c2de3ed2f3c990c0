/*
 * Turns a storage key into a PNG. The key feeds the random source, which picks the inks and the
 * composition; the resulting SVG is then rendered at the asked width. Pictures are kept in memory
 * by width and key, so a repeated request gets the same promise.
 */
import { renderAsync } from '@resvg/resvg-js';

import { randomFrom } from '@/server/core/random';
import { COVERS, type Inks, portrait } from '@/server/files/compositions';

const INKS: readonly Inks[] = [
  ['#12263a', '#1f5f8b', '#f2a65a', '#ffe8c2'],
  ['#1b1b3a', '#693668', '#e55381', '#ffd9da'],
  ['#0b3c49', '#16697a', '#82c0cc', '#fff3e4'],
  ['#2d3047', '#419d78', '#e0a458', '#fffdf4'],
  ['#261c2c', '#6e2594', '#ecd444', '#f6f3ff'],
  ['#331832', '#d81e5b', '#f0544f', '#fdf0d5'],
  ['#14213d', '#3a5a98', '#a2d6f9', '#fcfcff'],
  ['#2b2118', '#8c4a2f', '#dda15e', '#fefae0'],
  ['#10312b', '#2a7f62', '#c3e991', '#f4fff0'],
  ['#202020', '#5c5c66', '#ff6b35', '#f7f7ff'],
];

const MAX_WIDTH = 2048;

const drawn = new Map<string, Promise<Buffer>>();

/** A PNG picture for a storage key that names no uploaded file; each key has its own. */
export function drawPicture(key: string, width: number): Promise<Buffer> {
  // A number holds no space, so no two pairs of width and key can share a name.
  const name = `${width} ${key}`;
  // The promise is kept, not the finished buffer, so requests that arrive during the painting
  // share one rendering.
  const picture = drawn.get(name) ?? paint(compose(key), Math.min(width, MAX_WIDTH));
  drawn.set(name, picture);
  return picture;
}

// Not left to the browser: it paints an SVG picture anew in every frame of a fade.
async function paint(svg: string, width: number): Promise<Buffer> {
  const size = { fitTo: { mode: 'width', value: width } } as const;
  return (await renderAsync(svg, { ...size, font: { loadSystemFonts: false } })).asPng();
}

function compose(key: string): string {
  const random = randomFrom(key);
  const inks = random.pick(INKS);
  // Keys under `avatars/` get the portrait, and all others get one of the covers.
  const draw = key.startsWith('avatars/') ? portrait : random.pick(COVERS);
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400">' +
    `<linearGradient id="ground" x2="0.4" y2="1"><stop stop-color="${inks[1]}"/><stop offset="1" stop-color="${inks[0]}"/></linearGradient>` +
    `<path fill="url(#ground)" d="M0 0H400V400H0Z"/>${draw(random, inks)}</svg>`
  );
}
