import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { followSession } from '@/shared/api/session-tokens';
import { leaveDraft, readDraft, useSharedDraft } from '@/shared/lib/use-draft';

const NONE: readonly never[] = [];

type Form<Draft> = {
  draft: Draft;
  /** Nothing is being written in it. */
  isFree: boolean;
  /** Shows what comes back. */
  take: (draft: Draft) => void;
};

/**
 * For a form that may be closed before what it sent has arrived. Yields the way to send, which tells
 * whether that was done. What was refused comes back to the form of that name that is in front, or opens
 * next, as soon as it is free.
 */
export function useRefusedDraft<Draft>(name: string, form: Form<Draft>) {
  const { draft, isFree, take } = form;
  const [refused] = useSharedDraft<readonly Draft[]>(name, NONE);
  const isInFront = useIsFocused();
  const [isSessionOver] = useState(followSession);
  const latest = useRef(form);
  const isClosed = useRef(false);
  const isRefused = useRef(false);

  const listRefused = () => readDraft<readonly Draft[]>(name) ?? NONE;
  const leave = (unsent: Draft) => {
    if (!isSessionOver()) leaveDraft(name, [...listRefused(), unsent]);
  };

  useEffect(() => {
    latest.current = form;
  });
  const close = useEffectEvent(() => {
    isClosed.current = true;
    if (isRefused.current && !latest.current.isFree) leave(latest.current.draft);
  });
  useEffect(() => {
    isClosed.current = false;
    return () => close();
  }, []);

  const takeFirst = useEffectEvent(() => {
    const [first, ...others] = listRefused();
    if (first === undefined) return;
    leaveDraft(name, others);
    isRefused.current = true;
    take(first);
  });
  const hasRefused = refused.length > 0;
  useEffect(() => {
    if (isInFront && isFree && hasRefused) takeFirst();
  }, [isInFront, isFree, hasRefused]);

  return async (send: () => Promise<boolean>): Promise<boolean> => {
    isRefused.current = false;
    const isSent = await send();
    if (!isSent && isClosed.current) leave(draft);
    isRefused.current = !isSent;
    return isSent;
  };
}
