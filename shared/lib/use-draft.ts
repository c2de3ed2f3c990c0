import { useState, useSyncExternalStore } from 'react';

import { createSessionMap } from '@/shared/lib/session-map';

const getDrafts = createSessionMap<unknown>();

export const readDraft = <Draft>(name: string) => getDrafts().get(name) as Draft | undefined;

const listeners = new Set<() => void>();

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Leaves something for the form that opens next under this name, or shares its draft. */
export function leaveDraft(name: string, draft: unknown): void {
  getDrafts().set(name, draft);
  for (const listener of listeners) listener();
}

export const dropDraft = (name: string): boolean => getDrafts().delete(name);

/** The state of a form, which outlives it until the command that names the draft was carried out. */
export function useDraft<Draft>(name: string, empty: Draft): [Draft, (draft: Draft) => void] {
  const [draft, setDraft] = useState(() => readDraft<Draft>(name) ?? empty);

  const change = (next: Draft) => {
    leaveDraft(name, next);
    setDraft(next);
  };

  return [draft, change];
}

/** A draft that belongs to its name, not to a form: whatever is left there shows at once. */
export function useSharedDraft<Draft>(name: string, empty: Draft): [Draft, (draft: Draft) => void] {
  const draft = useSyncExternalStore(subscribe, () => readDraft<Draft>(name));
  return [draft ?? empty, (next) => leaveDraft(name, next)];
}
