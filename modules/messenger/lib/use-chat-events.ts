import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { type RealtimeEvent, subscribeToRealtime } from '@/shared/api/realtime-events';

export type EventHandler = (cache: QueryClient, payload: unknown) => void;

/** Acts on the payloads that can be read; others are no events. */
export const on =
  <Event>(
    read: (payload: unknown) => Event | null,
    act: (cache: QueryClient, event: Event) => unknown,
  ): EventHandler =>
  (cache, payload) => {
    const event = read(payload);
    if (event !== null) void act(cache, event);
  };

/** Answers the server's events by their types. */
export function useChatEvents(handlers: ReadonlyMap<string, EventHandler>): void {
  const cache = useQueryClient();
  const handle = useEffectEvent(({ type, payload }: RealtimeEvent) =>
    handlers.get(type)?.(cache, payload),
  );

  useEffect(() => subscribeToRealtime((event) => handle(event)), []);
}

/** Does a thing once nothing has asked for it any more during the delay; each key has its own wait. */
export function createDebouncer(delayMs: number) {
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  return (key: string, work: () => unknown): void => {
    clearTimeout(timers.get(key));
    const finish = () => {
      timers.delete(key);
      void work();
    };
    timers.set(key, setTimeout(finish, delayMs));
  };
}
