import { useEffect, useRef, useState } from 'react';

import {
  discardScanCopy,
  type PickedScan,
  pickPassportScan,
  ScanPickProblem,
} from '@/modules/verification/lib/passport-scan';
import { showToast } from '@/shared/lib/show-toast';

/**
 * The scan that a form holds until the form closes. A submission under way reads the copy and
 * deletes it in the end, so that nothing here touches it meanwhile.
 */
export function useHeldScan(isSubmitting: () => boolean) {
  const [scan, setScan] = useState<PickedScan | null>(null);
  /** What closing the form finds: the state of its last drawing may be older. */
  const held = useRef<PickedScan | null>(null);
  const isFormOpen = useRef(false);

  const hold = (next: PickedScan | null) => {
    if (held.current) discardScanCopy(held.current.uri);
    held.current = next;
    setScan(next);
  };

  useEffect(() => {
    isFormOpen.current = true;
    return () => {
      isFormOpen.current = false;
      if (held.current && !isSubmitting()) discardScanCopy(held.current.uri);
    };
    // Only the end of the form may run this.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const pick = async () => {
    if (isSubmitting()) return;
    try {
      const picked = await pickPassportScan();
      if (!picked) return;
      // The form may have closed, or been sent, before the picker opened.
      if (isFormOpen.current && !isSubmitting()) hold(picked);
      else discardScanCopy(picked.uri);
    } catch (error) {
      if (error instanceof ScanPickProblem) showToast(error.message);
    }
  };

  const remove = () => {
    if (!isSubmitting()) hold(null);
  };

  return { scan, pick, remove };
}
