import { useEffect } from 'react';

import { dropExpiredSession } from '@/modules/session/lib/session-life';
import { onSessionExpired } from '@/shared/api/session-expired';

export function useSessionLifecycle(): void {
  useEffect(() => onSessionExpired(dropExpiredSession), []);
}
