import { useRoute } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';

import { holdWork } from '@/shared/lib/unsaved-work';
import { useHardwareBack } from '@/shared/lib/use-hardware-back';
import { useGoBack } from '@/shared/navigation/use-go-back';

/** Holds back whatever would close the screen while it has changes, until the user has decided. */
export function useLeaveGuard(hasChanges: boolean) {
  const [isLeaving, setIsLeaving] = useState(false);
  const [heldLeave, setHeldLeave] = useState<{ repeat: () => void } | null>(null);
  const { key } = useRoute();
  const isGuarded = hasChanges && !isLeaving;
  const disable = usePreventRemove(isGuarded, ({ repeat }) => setHeldLeave({ repeat }));
  // A browser's back button would pass the guard by.
  useHardwareBack(useGoBack(), isGuarded);
  // Signing out closes the screen without asking it.
  useEffect(() => (isGuarded ? holdWork(key) : undefined), [isGuarded, key]);

  return {
    isAsking: heldLeave !== null,
    stay: () => setHeldLeave(null),
    leave: () => {
      setIsLeaving(true);
      setHeldLeave(null);
      heldLeave?.repeat();
    },
    /** For a way out that the editor takes itself: it works from this moment on. */
    lift: () => {
      setIsLeaving(true);
      disable();
    },
  };
}
