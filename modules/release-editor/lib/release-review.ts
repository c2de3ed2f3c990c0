import { replaceEqualDeep } from '@tanstack/react-query';
import { useDeferredValue, useMemo, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { useShallow } from 'zustand/react/shallow';

import type { EditorCatalogs } from '@/modules/release-editor/lib/editor-catalogs';
import { useLivePremoderation } from '@/modules/release-editor/lib/live-premoderation';
import { explainUnknownPlatforms } from '@/modules/release-editor/lib/platform-presets';
import { buildPremoderationDraft } from '@/modules/release-editor/lib/premoderation-draft';
import {
  getPlatformIds,
  getSentPlatformIds,
  type ReleaseEditorValues,
} from '@/modules/release-editor/lib/release-form';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { buildReview } from '@/modules/release-editor/lib/review-model';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import {
  isVideoUploading,
  useVideoUploadStore,
} from '@/modules/release-editor/lib/video-upload-store';

/** The same object for as long as its content is: what is drawn from it then stays as it is. */
function useStable<Value>(value: Value): Value {
  const [stable, setStable] = useState(value);
  const next = replaceEqualDeep(stable, value);
  if (next !== stable) setStable(next);
  return next;
}

/** What still stands between the form as it is now and the moderator. */
export function useReleaseReview({
  platformGroups,
  isPlatformCatalogFailed,
}: Pick<EditorCatalogs, 'platformGroups' | 'isPlatformCatalogFailed'>) {
  const { control } = useEditorForm();
  const { isLive } = useReleaseLocks();
  // What is typed shows at once, and what follows from it a moment later.
  const values = useDeferredValue(useWatch({ control }) as ReleaseEditorValues);
  const uploadingClipTrackIds = useVideoUploadStore(
    useShallow(({ attempts }) =>
      Object.keys(attempts).filter((slot) => isVideoUploading(attempts[slot])),
    ),
  );

  const platformIds = useStable(getPlatformIds(values, platformGroups));
  const sentPlatformIds = useStable(getSentPlatformIds(values, platformGroups));
  // Another object counts as a change and is sent, so it has to be one.
  const body = useMemo(
    () => buildPremoderationDraft(values, sentPlatformIds),
    [values, sentPlatformIds],
  );
  const { results, shownChecks } = useLivePremoderation(body);
  const review = useStable(
    buildReview({
      values,
      platformIds,
      platformProblem: isPlatformCatalogFailed
        ? explainUnknownPlatforms(values, sentPlatformIds)
        : null,
      isPlatformCatalogFailed,
      isLive,
      uploadingClipTrackIds,
      liveResults: results,
      shownChecks,
    }),
  );
  return { review, platformCount: platformIds.length };
}
