import { useEffect, useRef, useState } from 'react';

import { openWebPage } from '@/shared/lib/external-links';

const PAUSE_MS = 60000;

/**
 * Opens the files of a thread, whose addresses expire: `renewLinks` loads the thread again for new
 * ones, at most once a minute. Both functions stay the same, so that no message is drawn again.
 */
export function useMessageFiles(reload: () => unknown) {
  const latestReload = useRef(reload);
  useEffect(() => {
    latestReload.current = reload;
  });

  const [files] = useState(() => {
    let lastRenewal = 0;
    const renewLinks = () => {
      const now = Date.now();
      if (now - lastRenewal < PAUSE_MS) return;
      lastRenewal = now;
      latestReload.current();
    };
    const openFile = ({ fileUrl }: { fileUrl?: string | null }) => {
      if (fileUrl) openWebPage(fileUrl).catch(() => undefined);
      else renewLinks();
    };
    return { openFile, renewLinks };
  });
  return files;
}
