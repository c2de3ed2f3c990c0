/** One entry for whatever would be lost with the session. */
const work = new Set<object>();

/** Says that there is something to lose. Yields the way to say that it is safe, or gone. */
export function holdWork(): () => void {
  const entry = {};
  work.add(entry);
  return () => {
    work.delete(entry);
  };
}

export const hasUnsavedWork = (): boolean => work.size > 0;
