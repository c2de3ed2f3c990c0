/*
 * Walks through a play order by asking for one neighbour after another, and checks which tracks
 * come up and where it stops.
 */
import { findNeighbour, makePlayOrder } from '@/platform/play-order';

const walk = (order: readonly number[], start: number, isRound: boolean) => {
  const heard = [start];
  // A round order never yields null, so the cap of seven ends the walk: one full round of four
  // plus three more.
  for (let next = findNeighbour(order, start, 1, isRound); next !== null && heard.length < 7;) {
    heard.push(next);
    next = findNeighbour(order, next, 1, isRound);
  }
  return heard;
};

it('plays from the current track to the end, or round and round', () => {
  const order = makePlayOrder(4, 2, false);
  expect(walk(order, 2, false)).toEqual([2, 3]);
  expect(walk(order, 2, true)).toEqual([2, 3, 0, 1, 2, 3, 0]);
  expect(findNeighbour(order, 0, -1, false)).toBeNull();
  expect(findNeighbour(order, 0, -1, true)).toBe(3);
});

it('shuffles so that every other track still follows the current one, once', () => {
  const heard = walk(makePlayOrder(6, 4, true), 4, false);
  expect(heard[0]).toBe(4);
  expect([...heard].sort()).toEqual([0, 1, 2, 3, 4, 5]);
});
