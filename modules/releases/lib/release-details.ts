/*
 * Loads one release and strips the response down to its `data`.
 */
import { useReleaseGetRelease } from '@/shared/api/generated/endpoints/release/release';

export const useReleaseDetails = (id: string | null | undefined) =>
  useReleaseGetRelease(id, { query: { select: ({ data }) => data } });
