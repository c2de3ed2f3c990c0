type Listener = { accountId: string; send: (text: string) => void; close: () => void };

/** The open event streams. */
export class Realtime {
  private listeners = new Set<Listener>();

  /** Yields a function that forgets the listener. */
  add(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** Sends an event to one account's streams, or to all. */
  publish(event: { type: string; payload?: unknown }, accountId?: string): void {
    this.sendText(JSON.stringify(event), accountId);
  }

  /** Sends what need not be an event. */
  sendText(text: string, accountId?: string): void {
    for (const listener of this.listeners) {
      if (accountId === undefined || listener.accountId === accountId) listener.send(text);
    }
  }

  drop(): void {
    for (const listener of this.listeners) listener.close();
    this.listeners.clear();
  }
}
