import { useState } from 'react';

import { endSession } from '@/modules/session/lib/session-life';
import { hasUnsavedWork } from '@/shared/lib/unsaved-work';

/** Signing out is leaving: whoever has something to lose is asked first (`LeaveEditorDialog`). */
export function useSignOut() {
  const [step, setStep] = useState<'asking' | 'leaving' | null>(null);

  const leave = () => {
    setStep('leaving');
    void endSession();
  };

  return {
    isAsking: step === 'asking',
    isSigningOut: step === 'leaving',
    signOut: () => (hasUnsavedWork() ? setStep('asking') : leave()),
    leave,
    stay: () => setStep(null),
  };
}
