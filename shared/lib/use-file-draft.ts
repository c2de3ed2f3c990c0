import { useEffect, useState } from 'react';

import { FileDraft } from '@/shared/lib/file-draft';

/** The picked files of the form or message that calls it: they go when it closes. */
export function useFileDraft(): FileDraft {
  const [draft] = useState(() => new FileDraft());

  useEffect(() => {
    draft.open();
    return () => draft.close();
  }, [draft]);

  return draft;
}
