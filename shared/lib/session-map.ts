import { getSessionNumber } from '@/shared/api/session-tokens';

/** A memory of what one user has done: it is nothing for the next. */
export function createSessionMap<Value>(): () => Map<string, Value> {
  const kept = new Map<string, Value>();
  let session = getSessionNumber();
  return () => {
    if (session !== getSessionNumber()) {
      session = getSessionNumber();
      kept.clear();
    }
    return kept;
  };
}
