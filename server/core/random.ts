import { createHash } from 'node:crypto';

export type Random = {
  /** A number from `low` up to `high`. */
  between: (low: number, high: number) => number;
  pick: <Item>(items: readonly Item[]) => Item;
};

/** The same text always gives the same numbers. */
export function randomFrom(text: string): Random {
  let state = createHash('sha256').update(text).digest().readUInt32LE();
  const next = () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
  return {
    between: (low, high) => Math.round((low + next() * (high - low)) * 10) / 10,
    pick: (items) => items[Math.floor(next() * items.length)] as never,
  };
}
