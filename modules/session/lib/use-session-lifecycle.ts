import { useEffect } from 'react';

import { dropExpiredSession } from '@/modules/session/lib/session-life';
import { useSessionStore } from '@/modules/session/lib/use-session-store';
import { onSessionExpired } from '@/shared/api/session-expired';
import { hasSessionTokens } from '@/shared/api/session-tokens';

export function useSessionLifecycle(): void {
  useEffect(() => {
    const unsubscribe = onSessionExpired(dropExpiredSession);
    // A warm-up request may have been refused before the first screen was there to hear of it.
    const isSignedIn = useSessionStore.getState().status === 'signed-in';
    if (isSignedIn && !hasSessionTokens()) dropExpiredSession();
    return unsubscribe;
  }, []);
}
