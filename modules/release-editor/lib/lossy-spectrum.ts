export const SPECTRUM = { width: 400, height: 92, kilohertz: 22 } as const;

/** Lossy formats keep what lies below, in kilohertz. */
export const LOSSY_CUT = 16;

type Point = { x: number; y: number };

/** One for each kilohertz. */
const POINTS = Array.from({ length: SPECTRUM.kilohertz + 1 }, (_, i): Point => {
  const level = 0.8 * Math.exp(-i / 15) + 0.06 * Math.sin(1.3 * i) * Math.exp(-i / 30) + 0.1;
  return { x: (i / SPECTRUM.kilohertz) * SPECTRUM.width, y: SPECTRUM.height * (1 - level) };
});

const getPoint = (i: number): Point => POINTS[Math.max(0, Math.min(POINTS.length - 1, i))] as Point;

const write = (x: number, y: number) => `${x.toFixed(1)} ${y.toFixed(1)}`;

/** A smooth line from one point to the next. */
function drawSegment(i: number): string {
  const [before, from, to, after] = [i - 1, i, i + 1, i + 2].map(getPoint) as [
    Point,
    Point,
    Point,
    Point,
  ];
  const controls = [
    write(from.x + (to.x - before.x) / 6, from.y + (to.y - before.y) / 6),
    write(to.x - (after.x - from.x) / 6, to.y - (after.y - from.y) / 6),
    write(to.x, to.y),
  ];
  return `C${controls.join(' ')}`;
}

/** The spectrum's upper edge between two frequencies, in whole kilohertz. */
export function drawSpectrumEdge(from: number, to: number): string {
  const { x, y } = getPoint(from);
  const segments = Array.from({ length: to - from }, (_, i) => drawSegment(from + i));
  return `M${write(x, y)}${segments.join('')}`;
}

/** What lies under that edge. */
export function drawSpectrumArea(from: number, to: number): string {
  const right = write(getPoint(to).x, SPECTRUM.height);
  const left = write(getPoint(from).x, SPECTRUM.height);
  return `${drawSpectrumEdge(from, to)}L${right}L${left}Z`;
}
