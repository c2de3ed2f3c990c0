/** Where a strip of `count` items that lie `step` apart comes to rest: at the left edge of each. */
export const getSnapOffsets = (count: number, step: number): number[] =>
  Array.from({ length: count }, (_, index) => index * step);
