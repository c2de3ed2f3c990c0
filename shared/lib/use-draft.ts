import { useState } from 'react';

import { getSessionNumber } from '@/shared/api/session-tokens';

const drafts = new Map<string, unknown>();
let draftsSession = getSessionNumber();

/** What one user has typed is nothing for the next. */
function getDrafts(): Map<string, unknown> {
  if (draftsSession !== getSessionNumber()) {
    draftsSession = getSessionNumber();
    drafts.clear();
  }
  return drafts;
}

export const readDraft = <Draft>(name: string) => getDrafts().get(name) as Draft | undefined;

/** Leaves something for the form that opens next under this name. */
export const leaveDraft = (name: string, draft: unknown): void => void getDrafts().set(name, draft);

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
