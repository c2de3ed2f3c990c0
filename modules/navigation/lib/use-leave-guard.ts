import { usePreventRemove } from 'expo-router/react-navigation';
import { useState } from 'react';

/** Holds back whatever would close the screen while it has changes, until the user has decided. */
export function useLeaveGuard(hasChanges: boolean) {
  const [isLeaving, setIsLeaving] = useState(false);
  const [heldLeave, setHeldLeave] = useState<{ repeat: () => void } | null>(null);
  const disable = usePreventRemove(hasChanges && !isLeaving, ({ repeat }) =>
    setHeldLeave({ repeat }),
  );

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
