/**
 * Draws the app's icons from the service's mark: npx tsx scripts/draw-app-icon.ts
 */
import { readFileSync } from 'node:fs';

import { saveDrawings } from '@/scripts/save-drawings';

const MARK = /path="([^"]+)"/.exec(
  readFileSync('shared/ui/icons/vuduvu-mark-icon.tsx', 'utf8'),
)?.[1];
/** The mark fills a square of 224 units around the middle of its 256-unit grid. */
const MARK_SIZE = 224;
const GRID_MIDDLE = 128;

const CANVAS = '#090909';

/** The mark's dot is a lamp: the wings below it are the brighter the nearer they are. */
const LAMP = `
  <radialGradient id="lamp" gradientUnits="userSpaceOnUse" cx="128" cy="52" r="190">
    <stop offset="0" stop-color="#e9fff6" />
    <stop offset=".16" stop-color="#a6fdd6" />
    <stop offset=".42" stop-color="#3dfabd" />
    <stop offset=".72" stop-color="#00c98f" />
    <stop offset="1" stop-color="#00664a" />
  </radialGradient>`;

const BACKDROP = `
  <radialGradient id="glow" cx=".5" cy=".36" r=".62">
    <stop offset="0" stop-color="#123a2d" />
    <stop offset=".45" stop-color="#0c1c17" />
    <stop offset="1" stop-color="${CANVAS}" />
  </radialGradient>`;

type Icon = {
  size: number;
  /** The mark's share of the picture's width; without one, only the backdrop is drawn. */
  mark?: number;
  markFill?: string;
  backdropRadius?: number;
};

const ICONS: Record<string, Icon> = {
  icon: { size: 1024, mark: 0.58, backdropRadius: 0 },
  'adaptive-icon-background': { size: 1024, backdropRadius: 0 },
  'adaptive-icon-foreground': { size: 1024, mark: 0.41 },
  'adaptive-icon-monochrome': { size: 1024, mark: 0.41, markFill: '#fff' },
  'notification-icon': { size: 96, mark: 0.92, markFill: '#fff' },
  favicon: { size: 192, mark: 0.74, backdropRadius: 0.24 },
  'splash-icon': { size: 512, mark: 1 },
};

function drawSvg({ size, mark, markFill = 'url(#lamp)', backdropRadius }: Icon): string {
  const scale = mark && (size * mark) / MARK_SIZE;
  return `
    <svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" style="display: block">
      <defs>${LAMP}${BACKDROP}</defs>
      ${backdropRadius === undefined ? '' : `<rect width="100%" height="100%" rx="${size * backdropRadius}" fill="url(#glow)" />`}
      ${scale ? `<path transform="translate(${size / 2} ${size / 2}) scale(${scale}) translate(-${GRID_MIDDLE} -${GRID_MIDDLE})" fill="${markFill}" d="${MARK}" />` : ''}
    </svg>`;
}

void saveDrawings(
  Object.fromEntries(
    Object.entries(ICONS).map(([name, icon]) => [
      name,
      { width: icon.size, height: icon.size, svg: drawSvg(icon) },
    ]),
  ),
);
