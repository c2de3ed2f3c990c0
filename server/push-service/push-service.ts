import { Hono } from 'hono';

import { EventStreams } from '@/server/core/event-streams';
import type { Family } from '@/server/core/family';
import { createSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';

/** What a device is sent; its data are texts alone. */
export type Push = {
  identifier: string;
  title: string;
  body: string;
  data: Record<string, string>;
};

const getDevices = createSlice(() => new EventStreams<Push>());

/** Reaches the devices that are on: a browser is one while the app is open in it. */
export const deliverPush = (state: State, push: Push, tokens: readonly string[]): void =>
  getDevices(state).publish(push, tokens);

/** Plays the platform's push service, to which each device listens under its token. */
export const pushService = {
  base: '/push-service',
  routes: (getState: () => State): Hono =>
    new Hono().get('/:token', (context) =>
      getDevices(getState()).open(context, context.req.param('token')),
    ),
} satisfies Family;
