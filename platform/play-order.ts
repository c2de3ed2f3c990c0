/** The indices of a queue in the order in which they are played. */
export type PlayOrder = readonly number[];

/** Shuffled, the current track stays where it is heard: first, with all others after it. */
export function makePlayOrder(length: number, current: number, isShuffled: boolean): PlayOrder {
  const indices = Array.from({ length }, (_, index) => index);
  if (!isShuffled) return indices;
  const others = indices.filter((index) => index !== current);
  for (let last = others.length - 1; last > 0; last -= 1) {
    const chosen = Math.floor(Math.random() * (last + 1));
    [others[last], others[chosen]] = [others[chosen]!, others[last]!];
  }
  return [current, ...others];
}

/** The index before (-1) or after (1) the current one; null at an end of an order that doesn't go round. */
export function findNeighbour(
  order: PlayOrder,
  current: number,
  step: -1 | 1,
  isRound: boolean,
): number | null {
  const place = order.indexOf(current) + step;
  return order[isRound ? (place + order.length) % order.length : place] ?? null;
}
