import { useEffect, useRef, useState } from 'react';

const PAUSE_MS = 60000;

/**
 * Loads a thread again for new addresses of its files, which expire; at most once a minute. The
 * function stays the same, so that no message is drawn again for it.
 */
export function useLinkRenewal(reload: () => unknown): () => void {
  const latestReload = useRef(reload);
  useEffect(() => {
    latestReload.current = reload;
  });

  const [renew] = useState(() => {
    let lastRenewal = 0;
    return () => {
      const now = Date.now();
      if (now - lastRenewal < PAUSE_MS) return;
      lastRenewal = now;
      latestReload.current();
    };
  });
  return renew;
}
