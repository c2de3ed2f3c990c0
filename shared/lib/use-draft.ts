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

export const dropDraft = (name: string): boolean => getDrafts().delete(name);

/** The state of a form, which outlives it until the command that names the draft was carried out. */
export function useDraft<Draft>(name: string, empty: Draft): [Draft, (draft: Draft) => void] {
  const [draft, setDraft] = useState(() => (getDrafts().get(name) as Draft | undefined) ?? empty);

  const change = (next: Draft) => {
    getDrafts().set(name, next);
    setDraft(next);
  };

  return [draft, change];
}
