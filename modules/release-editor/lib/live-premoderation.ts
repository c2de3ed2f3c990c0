import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { isShownWhileTyping, keepFixedChecks } from '@/modules/release-editor/lib/live-checks';
import type {
  PremoderationCheck,
  PremoderationDraft,
  PremoderationResults,
} from '@/shared/api/generated/endpoints/release/premoderation';
import { releasePreviewDraftPremoderation } from '@/shared/api/generated/endpoints/release/release';
import { useDebouncedValue } from '@/shared/lib/use-debounced-value';

const TYPING_PAUSE_MS = 300;

const NO_CHECKS: PremoderationCheck[] = [];

/** One check for each problem, even where the server reports it twice. */
const selectShown = ({ results }: PremoderationResults) =>
  keepFixedChecks([], results.filter(isShownWhileTyping));

/** What the automatic checks say of a release that isn't saved, a moment after the last change. */
export function useLivePremoderation(body: PremoderationDraft) {
  const restedBody = useDebouncedValue(body, TYPING_PAUSE_MS);
  const text = JSON.stringify(restedBody);
  const { data, isError } = useQuery({
    queryKey: ['live-premoderation', text],
    // The text is long with lyrics, and a key is hashed at every drawing. The keys of other queries
    // are hashed like this as well, to be compared with it.
    queryKeyHashFn: (key) => key.join(' '),
    queryFn: ({ signal }) => releasePreviewDraftPremoderation(restedBody, { signal }),
    select: selectShown,
    placeholderData: keepPreviousData,
    retry: false,
    staleTime: Infinity,
  });
  const results = (isError ? null : data) ?? NO_CHECKS;

  const [shown, setShown] = useState({ results, checks: results });
  if (shown.results !== results) {
    setShown({ results, checks: keepFixedChecks(shown.checks, results) });
  }
  return { results, shownChecks: shown.checks };
}
