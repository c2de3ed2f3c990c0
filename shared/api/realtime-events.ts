export type RealtimeEvent = {
  type: string;
  /** Unchecked: whoever reads it decides whether it is usable. */
  payload?: unknown;
};

/** Published by the app itself: events may have been missed before it. */
export const RECONNECTED_EVENT = 'reconnected';

type Listener = (event: RealtimeEvent) => void;

const listeners = new Set<Listener>();

export function subscribeToRealtime(listener: Listener): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function emitRealtimeEvent(event: RealtimeEvent): void {
  for (const listener of listeners) listener(event);
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** Reads the data text of a stream message; yields null for everything that is no event. */
export function parseRealtimeEvent(text: string | null | undefined): RealtimeEvent | null {
  const value = text ? parseJson(text) : null;
  if (typeof value !== 'object' || value === null || !('type' in value)) return null;
  if (typeof value.type !== 'string') return null;
  return { type: value.type, payload: 'payload' in value ? value.payload : undefined };
}
