/*
 * Draws the SVG shapes of generated pictures: a set of abstract covers and one portrait. Each
 * composition takes a source of random values and four inks and returns bare markup, so the caller
 * has to add the `svg` element and the ground. SVG paints in document order, which is why the
 * order in which the strings are joined matters throughout.
 */
import type { Random } from '@/server/core/random';

/** Four colours from dark to light. */
export type Inks = readonly [string, string, string, string];

/** Draws on a square of 400 units whose ground is painted already. */
export type Composition = (random: Random, inks: Inks) => string;

const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/** A low sun behind ridges. */
const horizon: Composition = ({ between }, [dark, deep, bright, light]) => {
  // The curve runs from the left edge to the right one, and `V400 H0 Z` closes it along the
  // bottom, so a ridge fills everything beneath its line.
  const ridge = (top: number, ink: string) =>
    `<path fill="${ink}" d="M0 ${top} C${between(60, 140)} ${top - between(20, 90)} ${between(180, 240)} ${top + between(10, 70)} 400 ${top - between(0, 60)} V400 H0 Z"/>`;
  const sun = `<circle cx="${between(90, 310)}" cy="${between(130, 210)}" r="${between(55, 95)}" fill="${light}"/>`;
  // From far to near: each ridge starts 50 units lower, is darker, and covers part of what was
  // painted before it.
  return sun + ridge(235, bright) + ridge(285, deep) + ridge(335, dark);
};

/** Rings around a point outside the middle, as on a record. */
const rings: Composition = ({ between }, [dark, deep, bright, light]) => {
  const [x, y] = [between(80, 320), between(80, 320)];
  const inks = [bright, deep, light, dark];
  return times(9, (index) => {
    // The largest circle comes first, since each one covers the middle of the one before. The
    // radii go 330, 294 and so on down to 42 at index 8.
    const radius = 330 - index * 36;
    return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${inks[index % 4]}"/>`;
  });
};

/** A board of quarter circles. */
const tiles: Composition = ({ pick }, inks) =>
  times(16, (index) => {
    // Column and row on a board of four by four: index 6 gives x 200 and y 100.
    const [x, y] = [(index % 4) * 100, Math.floor(index / 4) * 100];
    // Turning around 50 50, the middle of a tile, keeps it within its cell. Both picks may hit the
    // same ink, which leaves a tile of one colour.
    return (
      `<g transform="translate(${x} ${y}) rotate(${pick([0, 90, 180, 270])} 50 50)">` +
      `<path fill="${pick(inks)}" d="M0 0H100V100H0Z"/>` +
      `<path fill="${pick(inks)}" d="M0 0H100A100 100 0 0 1 0 100Z"/></g>`
    );
  });

/** Bars of a level meter. */
const bars: Composition = ({ between, pick }, [, deep, bright, light]) =>
  times(11, (index) => {
    const height = between(50, 300);
    // Each bar is centred on y 200: a height of 120 reaches from 140 to 260. The last bar spans x
    // 345 to 365.
    return `<rect x="${30 + index * 31.5}" y="${200 - height / 2}" width="20" height="${height}" rx="10" fill="${pick([deep, bright, light])}"/>`;
  });

/** Soft lights that run into one another. */
const lights: Composition = ({ between, pick }, [, deep, bright, light]) => {
  // The index becomes part of the gradient's id, so three inks give `glow0` to `glow2`. The
  // numbers picked for the circles below must stay within that range.
  const glow = (ink: string, index: number) =>
    `<radialGradient id="glow${index}"><stop offset="0.2" stop-color="${ink}"/><stop offset="0.6" stop-color="${ink}" stop-opacity="0.5"/><stop offset="1" stop-color="${ink}" stop-opacity="0"/></radialGradient>`;
  return (
    [deep, bright, light].map(glow).join('') +
    times(
      7,
      () =>
        `<circle cx="${between(0, 400)}" cy="${between(0, 400)}" r="${between(110, 200)}" fill="url(#glow${pick([0, 1, 2])})"/>`,
    ) +
    `<circle cx="200" cy="200" r="${between(60, 120)}" fill="none" stroke="${light}" stroke-width="3"/>`
  );
};

/** Threads that swing across. */
const threads: Composition = ({ between, pick }, [, deep, bright, light]) => {
  // Chosen once for the whole picture, so that all threads bend alike.
  const swing = between(60, 150);
  return times(16, (index) => {
    // Starts at 40 and ends at 355 for the last thread. The paths run from x -10 to 410 to keep
    // their ends out of sight.
    const y = 40 + index * 21;
    return `<path fill="none" stroke="${pick([deep, bright, light])}" stroke-width="${between(3, 11)}" d="M-10 ${y} C120 ${y - swing} 260 ${y + swing} 410 ${y - 20}"/>`;
  });
};

export const COVERS: readonly Composition[] = [horizon, rings, tiles, bars, lights, threads];

/** Head and shoulders before a disc. */
export const portrait: Composition = ({ between }, [dark, deep, bright, light]) => {
  // The disc stands outside the tilted group and is not turned with the figure.
  const tilt = between(-14, 14);
  return (
    `<circle cx="${between(150, 250)}" cy="${between(130, 190)}" r="${between(130, 160)}" fill="${bright}"/>` +
    `<g transform="rotate(${tilt} 200 300)"><ellipse cx="200" cy="420" rx="150" ry="130" fill="${dark}"/>` +
    `<rect x="172" y="220" width="56" height="90" rx="26" fill="${light}"/>` +
    `<ellipse cx="200" cy="180" rx="62" ry="74" fill="${light}"/>` +
    `<path fill="${deep}" d="M132 ${between(180, 250)} C120 60 290 70 268 ${between(180, 260)} C262 150 220 150 200 132 C180 150 146 150 132 200Z"/></g>`
  );
};
