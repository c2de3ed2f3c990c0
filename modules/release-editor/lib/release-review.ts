import { useWatch } from 'react-hook-form';
import { useShallow } from 'zustand/react/shallow';

import type { EditorCatalogs } from '@/modules/release-editor/lib/editor-catalogs';
import { useLivePremoderation } from '@/modules/release-editor/lib/live-premoderation';
import { buildPremoderationDraft } from '@/modules/release-editor/lib/premoderation-draft';
import {
  getPlatformIds,
  type ReleaseEditorValues,
} from '@/modules/release-editor/lib/release-form';
import { buildReview } from '@/modules/release-editor/lib/review-model';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import {
  isVideoUploading,
  useVideoUploadStore,
} from '@/modules/release-editor/lib/video-upload-store';

/** What still stands between the form as it is now and the moderator. */
export function useReleaseReview({
  platformGroups,
  isPlatformCatalogFailed,
}: Pick<EditorCatalogs, 'platformGroups' | 'isPlatformCatalogFailed'>) {
  const { control } = useEditorForm();
  const snapshot = useWatch({ control, compute: (values) => JSON.stringify(values) });
  const values: ReleaseEditorValues = JSON.parse(snapshot);
  const uploadingClipTrackIds = useVideoUploadStore(
    useShallow(({ attempts }) =>
      Object.keys(attempts).filter((slot) => isVideoUploading(attempts[slot])),
    ),
  );

  const platformIds = getPlatformIds(values, platformGroups);
  const { results, shownChecks } = useLivePremoderation(
    buildPremoderationDraft(values, platformIds),
  );
  const review = buildReview({
    values,
    platformIds,
    isPlatformCatalogFailed,
    uploadingClipTrackIds,
    liveResults: results,
    shownChecks,
  });
  return { review, platformCount: platformIds.length };
}
