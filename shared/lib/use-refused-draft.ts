import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { followSession } from '@/shared/api/session-tokens';
import { leaveDraft, readDraft, useSharedDraft } from '@/shared/lib/use-draft';

const NONE: readonly never[] = [];

/**
 * For a form that may be closed before the server answers. Yields what to call when it has refused: what
 * was sent from a form that is closed by then goes to the one of that name in front, or that opens next,
 * as soon as nothing else is being written there.
 */
export function useRefusedDraft<Draft>(
  name: string,
  isFree: boolean,
  take: (draft: Draft) => void,
): (draft: Draft) => void {
  const [refused] = useSharedDraft<readonly Draft[]>(name, NONE);
  const isInFront = useIsFocused();
  const [isSessionOver] = useState(followSession);
  const isClosed = useRef(false);
  useEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
    };
  }, []);

  const takeFirst = useEffectEvent(() => {
    const [first, ...others] = readDraft<readonly Draft[]>(name) ?? NONE;
    if (first === undefined) return;
    leaveDraft(name, others);
    take(first);
  });
  const hasRefused = refused.length > 0;
  useEffect(() => {
    if (isInFront && isFree && hasRefused) takeFirst();
  }, [isInFront, isFree, hasRefused]);

  return (draft) => {
    if (!isClosed.current || isSessionOver()) return;
    leaveDraft(name, [...(readDraft<readonly Draft[]>(name) ?? NONE), draft]);
  };
}
