import { type IncomingMessage, request } from 'node:http';
import type { Duplex } from 'node:stream';

import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { proxy } from 'hono/proxy';

type UpgradeHandler = (incoming: IncomingMessage, socket: Duplex, head: Buffer) => void;

export type WebApp = { pages: Hono; onUpgrade?: UpgradeHandler };

/** What carries a hash of its content in its name: the browser then keeps it, even compiled. */
const HASHED_FILE = /[.-][\da-f]{32}\.\w+$/;

const keepForever = (path: string, context: Context) => {
  if (HASHED_FILE.test(path)) {
    context.header('Cache-Control', 'public, max-age=31536000, immutable');
  }
};

/** The exported app. An address that is no file is one of its screens. */
const exportedWebApp = (folder: string): WebApp => ({
  pages: new Hono()
    .use(serveStatic({ root: folder, onFound: keepForever }))
    .get('*', serveStatic({ root: folder, path: 'index.html' })),
});

/** The app as a running Metro serves it. One Metro does for several services. */
const liveWebApp = (metroUrl: string): WebApp => ({
  pages: new Hono()
    .all('*', (context) => {
      const { pathname, search } = new URL(context.req.url);
      return proxy(`${metroUrl}${pathname}${search}`, context.req);
    })
    .onError((_, context) => context.text(`No Metro answers at ${metroUrl}`, 502)),
  onUpgrade: tunnelTo(metroUrl),
});

/** Passes web sockets on: fast refresh needs them. */
function tunnelTo(url: string): UpgradeHandler {
  return (incoming, socket, head) => {
    const outgoing = request(`${url}${incoming.url}`, { headers: incoming.headers });
    outgoing.on('upgrade', (answer, farSocket, farHead) => {
      const headers = answer.rawHeaders.flatMap((name, index, all) =>
        index % 2 === 0 ? [`${name}: ${all[index + 1]}`] : [],
      );
      socket.write(`HTTP/1.1 101 Switching Protocols\r\n${headers.join('\r\n')}\r\n\r\n`);
      socket.write(farHead);
      farSocket.write(head);
      farSocket.pipe(socket).pipe(farSocket);
      farSocket.on('error', () => socket.destroy());
      socket.on('error', () => farSocket.destroy());
    });
    outgoing.on('response', () => socket.destroy());
    outgoing.on('error', () => socket.destroy());
    outgoing.end();
  };
}

/** The app that `npm run build` left, or the live one when the address of a Metro is set. */
export const findWebApp = (folder = 'dist/web'): WebApp =>
  process.env.METRO_URL ? liveWebApp(process.env.METRO_URL) : exportedWebApp(folder);
