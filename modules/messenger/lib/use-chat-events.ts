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
