import { useState } from 'react';

import {
  findScanProblem,
  type PickedScan,
  pickPassportScan,
} from '@/modules/verification/lib/passport-scan';
import { showToast } from '@/shared/lib/show-toast';

/** The scan that a form holds. A submission under way reads it, so that nothing changes meanwhile. */
export function useHeldScan(isSubmitting: () => boolean) {
  const [scan, setScan] = useState<PickedScan | null>(null);

  const pick = async () => {
    if (isSubmitting()) return;
    const picked = await pickPassportScan().catch(() => null);
    // The form may have been sent before the picker opened.
    if (!picked || isSubmitting()) return;
    const problem = findScanProblem(picked);
    if (problem) showToast(problem);
    else setScan(picked);
  };

  const remove = () => {
    if (!isSubmitting()) setScan(null);
  };

  return { scan, pick, remove };
}
