import type { State } from '@/server/state/state';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

/** Everybody's releases. */
export const listAllReleases = ({ accounts, othersReleases }: State): Release[] => [
  ...accounts.flatMap(({ releases }) => releases),
  ...othersReleases,
];
