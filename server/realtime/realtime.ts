import { Hono } from 'hono';

import type { Family } from '@/server/core/family';
import type { State } from '@/server/core/state';
import { requirePerson } from '@/server/people/person';
import type { RealtimeEvent } from '@/shared/api/realtime-events';

/** The stream of server events; its address carries the access token. */
const routes = (getState: () => State): Hono =>
  new Hono().get('/realtime/stream', (context) => {
    const state = getState();
    const personId = state.sessions.findPersonId(context.req.query('token') ?? '');
    if (!personId) return context.json({ message: 'Unauthorized' }, 401);
    return state.realtime.open(context, personId);
  });

export const realtime = {
  routes,
  control: {
    /** Sends an event to everybody, or to one person. */
    publish: (state: State, event: RealtimeEvent, email?: string): void =>
      state.realtime.publish(event, email ? [requirePerson(state, email).profile.id] : undefined),

    /** Sends through the event stream what need not be an event. */
    publishText: (state: State, text: string): void => state.realtime.sendText(text),

    dropStreams: (state: State): void => state.realtime.drop(),
  },
} satisfies Family;
