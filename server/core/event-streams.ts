import type { Context } from 'hono';
import { streamSSE } from 'hono/streaming';

const PING_MS = 25000;

type Listener = { id: string; send: (text: string) => void; close: () => void };

/** The open streams of one kind of event, each with the id of whom it is for. */
export class EventStreams<Event> {
  private listeners = new Set<Listener>();

  /** Answers with a stream that lasts until the listener leaves, or is dropped. */
  open(context: Context, id: string): Response {
    return streamSSE(context, async (stream) => {
      const send = (text: string) => void stream.writeSSE({ data: text });
      send(JSON.stringify({ type: 'connected' }));
      const pings = setInterval(() => send(JSON.stringify({ type: 'ping' })), PING_MS);
      await new Promise<void>((close) => {
        const listener = { id, send, close };
        this.listeners.add(listener);
        stream.onAbort(() => {
          this.listeners.delete(listener);
          close();
        });
      });
      clearInterval(pings);
    });
  }

  /** Sends an event to the streams with these ids, or to all. */
  publish(event: Event, ids?: readonly string[]): void {
    const text = JSON.stringify(event);
    for (const { id, send } of this.listeners) {
      if (!ids || ids.includes(id)) send(text);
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
