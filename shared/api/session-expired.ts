const listeners = new Set<() => void>();

/** Tells when the server ended the session against the user's will. Yields the way to stop listening. */
export function onSessionExpired(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function emitSessionExpired(): void {
  for (const listener of listeners) listener();
}
