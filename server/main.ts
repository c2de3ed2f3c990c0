import { serve } from '@hono/node-server';

import { exportedWebApp, liveWebApp, tunnelToMetro } from '@/server/web-app';

const port = Number(process.env.PORT ?? 4100);
const metroUrl = process.env.METRO_URL ?? 'http://localhost:8081';
const live = process.argv.includes('--live');
const app = live ? liveWebApp(metroUrl) : exportedWebApp('dist');

const server = serve({ fetch: app.fetch, port }, () => console.log(`http://localhost:${port}`));
if (live) server.on('upgrade', tunnelToMetro(metroUrl));
