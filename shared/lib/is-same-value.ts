import { hashKey } from '@tanstack/react-query';

/** Whether two values hold the same, however their members are ordered. */
export const isSameValue = (one: unknown, other: unknown): boolean =>
  hashKey([one]) === hashKey([other]);
