export type ChartPoint = { x: number; y: number };

/**
 * The slope at each point. Where the values turn it is flat, and it never grows so steep that the
 * line would leave the range between two neighbours: a curve must not show what wasn't counted.
 */
function getSlopes(points: readonly ChartPoint[]): number[] {
  const steps = points.slice(1).map(({ x, y }, index) => {
    const before = points[index]!;
    return (y - before.y) / (x - before.x);
  });
  return points.map((_, index) => {
    const before = steps[index - 1];
    const after = steps[index];
    if (before === undefined || after === undefined) return before ?? after ?? 0;
    return before * after <= 0 ? 0 : (2 * before * after) / (before + after);
  });
}

export function buildSmoothPath(points: readonly ChartPoint[]): string {
  const slopes = getSlopes(points);
  return points
    .map(({ x, y }, index) => {
      const before = points[index - 1];
      if (!before) return `M ${x} ${y}`;
      const reach = (x - before.x) / 3;
      const leave = `${before.x + reach} ${before.y + reach * slopes[index - 1]!}`;
      return `C ${leave} ${x - reach} ${y - reach * slopes[index]!} ${x} ${y}`;
    })
    .join(' ');
}

/** What lies between the smooth line and the straight one at `base`. */
export function buildAreaPath(points: readonly ChartPoint[], base: number): string {
  const first = points[0];
  const last = points.at(-1);
  if (!first || !last) return '';
  return `${buildSmoothPath(points)} L ${last.x} ${base} L ${first.x} ${base} Z`;
}

/** A bar with round corners; the lowest one is still a small stub. */
export function buildBarPath(
  x: number,
  top: number,
  bottom: number,
  width: number,
  radius = 2.5,
): string {
  const r = Math.min(radius, width / 2);
  const t = Math.min(top, bottom - 2 * r);
  const left = x - width / 2;
  const right = x + width / 2;
  return [
    `M ${left} ${bottom - r}`,
    `L ${left} ${t + r}`,
    `Q ${left} ${t} ${left + r} ${t}`,
    `L ${right - r} ${t}`,
    `Q ${right} ${t} ${right} ${t + r}`,
    `L ${right} ${bottom - r}`,
    `Q ${right} ${bottom} ${right - r} ${bottom}`,
    `L ${left + r} ${bottom}`,
    `Q ${left} ${bottom} ${left} ${bottom - r}`,
    'Z',
  ].join(' ');
}

export const buildRectPath = (x: number, top: number, bottom: number, width: number): string =>
  `M ${x - width / 2} ${top} H ${x + width / 2} V ${bottom} H ${x - width / 2} Z`;
