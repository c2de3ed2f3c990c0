import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';

import { serve } from '@hono/node-server';
import { Hono } from 'hono';

import { controlPath, createControl } from '@/server/control';
import { applyFaults } from '@/server/core/faults';
import { recordRequests } from '@/server/core/request-log';
import { restApi } from '@/server/core/rest-api';
import { auth } from '@/server/endpoints/auth';
import { balance } from '@/server/endpoints/balance';
import { bonusTasks } from '@/server/endpoints/bonus-tasks';
import { commentMedia } from '@/server/endpoints/comment-media';
import { direct } from '@/server/endpoints/direct';
import { ecosystemPosts } from '@/server/endpoints/ecosystem-posts';
import { files } from '@/server/endpoints/files';
import { notifications } from '@/server/endpoints/notifications';
import { player } from '@/server/endpoints/player';
import { promo } from '@/server/endpoints/promo';
import { realtime } from '@/server/endpoints/realtime';
import { releaseProfiles } from '@/server/endpoints/release-profiles';
import { releases } from '@/server/endpoints/releases';
import { settings } from '@/server/endpoints/settings';
import { showcase } from '@/server/endpoints/showcase';
import { smartLinks } from '@/server/endpoints/smart-links';
import { sounds } from '@/server/endpoints/sounds';
import { stories } from '@/server/endpoints/stories';
import { support } from '@/server/endpoints/support';
import { tariffs } from '@/server/endpoints/tariffs';
import { telegram } from '@/server/endpoints/telegram';
import { upload } from '@/server/endpoints/upload';
import { user } from '@/server/endpoints/user';
import { verification } from '@/server/endpoints/verification';
import { createState } from '@/server/state/state';
import type { WebApp } from '@/server/web-app';

const REST_FAMILIES = [
  auth,
  user,
  settings,
  telegram,
  notifications,
  tariffs,
  balance,
  bonusTasks,
  upload,
  commentMedia,
  support,
  direct,
  stories,
  showcase,
  ecosystemPosts,
  releases,
  smartLinks,
  player,
  promo,
  releaseProfiles,
];

/** One instance of everything that the app talks to, with a memory of its own, and the app's pages. */
export function createService(webApp: WebApp) {
  let state = createState();
  let server: Server | undefined;
  const getState = () => state;
  const control = createControl(getState, () => {
    state.realtime.drop();
    state = createState();
  });

  const app = new Hono()
    .route('/__control', controlPath(control))
    .use(recordRequests(() => state.log))
    .use(applyFaults(() => state.faults))
    .route('/api', realtime(getState))
    .route('/api', files(getState))
    .route('/api', sounds)
    .route('/api', restApi(REST_FAMILIES, getState))
    .all('/api/*', (context) => context.json({ message: 'Not found' }, 404))
    .route('/verification-api', restApi([verification], getState))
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
