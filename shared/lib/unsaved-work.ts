/** One entry for whatever would be lost with the session. */
const work = new Set<{ screen?: string }>();

/**
 * Says that there is something to lose; a screen that asks before it closes gives its key. Yields the
 * way to say that it is safe, or gone.
 */
export function holdWork(screen?: string): () => void {
  const entry = { screen };
  work.add(entry);
  return () => {
    work.delete(entry);
  };
}

export const hasUnsavedWork = (): boolean => work.size > 0;

export const isScreenGuarded = (key: string): boolean =>
  [...work].some(({ screen }) => screen === key);
