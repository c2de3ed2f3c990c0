/*
 * Holds a server-sent event stream open for a client with a valid session. The stream is
 * registered with the state's realtime hub, which gets the callbacks to send to it and to close
 * it.
 */
import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';

import type { State } from '@/server/state/state';

const PING_MS = 25000;

/** The stream of server events; its address carries the access token. */
export const realtime = (getState: () => State): Hono =>
  new Hono().get('/realtime/stream', (context) => {
    // Taken once, so the stream joins the same state that recognised its token.
    const state = getState();
    const accountId = state.sessions.findAccountId(context.req.query('token') ?? '');
    if (!accountId) return context.json({ message: 'Unauthorized' }, 401);
    return streamSSE(context, async (stream) => {
      const send = (text: string) => void stream.writeSSE({ data: text });
      send(JSON.stringify({ type: 'connected' }));
      const pings = setInterval(() => send(JSON.stringify({ type: 'ping' })), PING_MS);
      // The stream ends when this callback returns, so the promise holds it open until the hub
      // calls close or the client leaves. Only then is the ping timer cleared.
      await new Promise<void>((close) => {
        const forget = state.realtime.add({ accountId, send, close });
        stream.onAbort(() => {
          forget();
          close();
        });
      });
      clearInterval(pings);
    });
  });
