import { useState } from 'react';

import {
  findScanProblem,
  type PickedScan,
  pickPassportScan,
} from '@/modules/verification/lib/passport-scan';
import type { FileDraft } from '@/shared/lib/file-draft';
import { discardCachedFile } from '@/shared/lib/picker-files';
import { showToast } from '@/shared/lib/show-toast';

/** The scan that a form holds. A submission under way reads it, so that nothing changes meanwhile. */
export function useHeldScan(draft: FileDraft, isSubmitting: () => boolean) {
  const [scan, setScan] = useState<PickedScan | null>(null);

  const hold = (next: PickedScan | null) => {
    if (scan) discardCachedFile(scan.uri);
    setScan(next);
  };

  const pick = async () => {
    if (isSubmitting()) return;
    const choice = await draft.choose(pickPassportScan, findScanProblem).catch(() => null);
    const [problem] = choice?.problems ?? [];
    const [picked] = choice?.taken ?? [];
    if (problem) showToast(problem);
    if (!picked) return;
    // The form may have been sent before the picker opened.
    if (isSubmitting()) discardCachedFile(picked.uri);
    else hold(picked);
  };

  const remove = () => {
    if (!isSubmitting()) hold(null);
  };

  return { scan, pick, remove };
}
