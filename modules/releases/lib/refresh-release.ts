/*
 * Gives a function that invalidates the release, the user's list of releases and the readiness of
 * the release together.
 */
import { useQueryClient } from '@tanstack/react-query';

import { getReleaseReadinessQueryKey } from '@/modules/releases/lib/release-readiness';
import {
  getReleaseGetReleaseQueryKey,
  getReleaseGetUserReleasesQueryKey,
} from '@/shared/api/generated/endpoints/release/release';

/** Reloads whatever shows a release, after the server has changed it. */
export function useRefreshRelease(id: string): () => Promise<unknown> {
  const queryClient = useQueryClient();

  // The promise waits for all three, so a caller can await it before relying on the refreshed
  // queries on screen.
  return () =>
    Promise.all(
      [
        getReleaseGetReleaseQueryKey(id),
        getReleaseGetUserReleasesQueryKey(),
        getReleaseReadinessQueryKey(id),
      ].map((queryKey) => queryClient.invalidateQueries({ queryKey })),
    );
}
