import { usePreventRemove } from 'expo-router';
import { useState } from 'react';

/**
 * Holds back whoever leaves a screen with changes, whichever way they go, until they have answered
 * `LeaveEditorDialog`, which the screen shows while `isAsking`.
 */
export function useLeaveGuard(hasChanges: boolean) {
  const [isLeaving, setIsLeaving] = useState(false);
  const [heldBack, setHeldBack] = useState<{ goOn: () => void } | null>(null);
  const openUp = usePreventRemove(hasChanges && !isLeaving, ({ repeat }) =>
    setHeldBack({ goOn: repeat }),
  );

  return {
    isAsking: heldBack !== null,
    stay: () => setHeldBack(null),
    leave: () => {
      setIsLeaving(true);
      setHeldBack(null);
      heldBack?.goOn();
    },
    /** For a screen that has done its work: it goes without a question. */
    leaveBy: (navigate: () => void) => {
      setIsLeaving(true);
      setHeldBack(null);
      openUp();
      navigate();
    },
  };
}
