/*
 * Runs the automatic checks on one saved release and turns the answer into a small state that a
 * screen can show. The query fetches the raw results, `select` turns them into notes, and the hook
 * then folds pending, failed and finished into one object. Callers read `isChecking` first: until
 * it is false, an empty `notes` says nothing about the release.
 */
import { useQuery } from '@tanstack/react-query';

import { type CheckNote, toPremoderationNotes } from '@/modules/releases/lib/premoderation-notes';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { releasePreviewPremoderation } from '@/shared/api/generated/endpoints/release/release';
import { getRequestErrorMessage } from '@/shared/api/http-client';

/** What the automatic checks say of a saved release. */
export type ReleaseReadiness = {
  isChecking: boolean;
  notes: CheckNote[];
  /**
   * Set when the check itself could not be completed. `notes` is empty then, so a reader must look
   * here before taking an empty list for a good result.
   */
  failure?: string;
};

const FAILURE = 'Не удалось заранее проверить релиз. Его всё равно можно отправить.';

/**
 * Exported so that code outside the hook can address the same cache entry, for instance to
 * invalidate it after a change to the release.
 */
export const getReleaseReadinessQueryKey = (id: string) => ['release-readiness', id] as const;

export function useReleaseReadiness(id: string, enabled: boolean): ReleaseReadiness {
  // With `retry` off a failure shows after the first attempt, and with a zero `staleTime` a cached
  // answer counts as old at once, so a new mount asks again.
  const { data, error, isPending } = useQuery({
    queryKey: getReleaseReadinessQueryKey(id),
    // Nothing else ends the wait: only a GET has a limit of its own.
    queryFn: ({ signal }) => getAnswerInTime(releasePreviewPremoderation(id, { signal })),
    // A null or absent `results` becomes an empty list, so `toPremoderationNotes` gets an array
    // either way.
    select: ({ results }) => toPremoderationNotes(results ?? []),
    enabled,
    retry: false,
    staleTime: 0,
  });

  // A disabled query with no data is pending too, so `enabled: false` reads as checking until an
  // answer is cached. A background refetch isn't pending and leaves the earlier notes in place.
  if (isPending) return { isChecking: true, notes: [] };
  // Stands before the use of `data` because a failed refetch can leave an older answer there. The
  // failure wins over those old notes.
  if (error) {
    return { isChecking: false, notes: [], failure: getRequestErrorMessage(error, FAILURE) };
  }
  return { isChecking: false, notes: data };
}
