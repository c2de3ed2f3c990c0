import type { RealtimeEvent } from '@/shared/api/realtime-events';

type Listener = { personId: string; send: (text: string) => void; close: () => void };

/** The open event streams. */
export class Realtime {
  private listeners = new Set<Listener>();

  /** Yields a function that forgets the listener. */
  add(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** Sends an event to the streams of these people, or of everybody. */
  publish(event: RealtimeEvent, personIds?: readonly string[]): void {
    const text = JSON.stringify(event);
    for (const { personId, send } of this.listeners) {
      if (!personIds || personIds.includes(personId)) send(text);
    }
  }

  /** Sends everybody what need not be an event. */
  sendText(text: string): void {
    for (const { send } of this.listeners) send(text);
  }

  drop(): void {
    for (const listener of this.listeners) listener.close();
    this.listeners.clear();
  }
}
