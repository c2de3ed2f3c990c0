/** Draws the brush stroke under handwritten words: npx tsx scripts/draw-underline.ts */
import { saveDrawings } from '@/scripts/save-drawings';

const WIDTH = 308;
const HEIGHT = 36;

/** One quick stroke: it lands softly, swells, and lifts off with a flick back. */
const STROKE = `
  M4 23 C40 14 96 8.5 160 7 C216 5.8 268 7.4 303 11.5
  C306 12 306.4 14.2 303.6 14.6 C262 15.6 205 18.8 150 25.4
  C147 25.8 147.4 27.4 150.4 27.3 C178 26.2 204 26.4 226 28.2 C229 28.5 228.8 30.6 226 30.8
  C196 32.4 164 33 128 33.4 C123 33.4 122.4 30.2 127 29 C166 19.6 214 14.6 252 13
  C184 10.4 88 14.6 7 26.6 C2.6 27.2 0.6 24 4 23 Z`;

void saveDrawings({
  'tagline-underline': {
    width: WIDTH,
    height: HEIGHT,
    svg: `<svg width="${WIDTH}" height="${HEIGHT}" style="display: block"><path fill="#fff" stroke="#fff" stroke-width="2.4" d="${STROKE}" /></svg>`,
  },
});
