import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';

import { serve } from '@hono/node-server';
import { Hono } from 'hono';

import { controlPath } from '@/server/control';
import type { Family } from '@/server/core/family';
import { applyFaults } from '@/server/core/faults';
import { recordRequests } from '@/server/core/request-log';
import { restApi } from '@/server/core/rest-api';
import { createState, type State } from '@/server/core/state';
import { FAMILIES } from '@/server/families';
import type { WebApp } from '@/server/web-app';

function serveFamilies(getState: () => State): Hono {
  const app = new Hono();
  for (const { base = '/api', endpoints = {}, routes } of FAMILIES as Family[]) {
    if (routes) app.route(base, routes(getState));
    app.route(base, restApi(endpoints, getState));
  }
  return app;
}

/** One instance of everything that the app talks to, with a memory of its own, and the app's pages. */
export function createService(webApp: WebApp) {
  let state = createState();
  let server: Server | undefined;
  const getState = () => state;
  const reset = () => {
    state.realtime.drop();
    state = createState();
  };

  const app = new Hono()
    .route('/__control', controlPath(getState, reset))
    .use(recordRequests(() => state.log))
    .use(applyFaults(() => state.faults))
    .route('/', serveFamilies(getState))
    .all('/api/*', (context) => context.json({ message: 'Not found' }, 404))
    .route('/', webApp.pages);

  return {
    /** Yields the address. Port 0 takes any free one. */
    start: (port: number) =>
      new Promise<string>((resolve, reject) => {
        // This machine and its emulators alone: whoever reaches the service may steer it.
        server = serve({ fetch: app.fetch, port, hostname: '127.0.0.1' }) as Server;
        if (webApp.onUpgrade) server.on('upgrade', webApp.onUpgrade);
        server.on('error', reject);
        server.on('listening', () => {
          resolve(`http://localhost:${(server?.address() as AddressInfo).port}`);
        });
      }),

    /** Cuts every connection; the memory stays for the next start. */
    stop: () =>
      new Promise<void>((resolve) => {
        server?.close(() => resolve());
        server?.closeAllConnections();
      }),
  };
}
