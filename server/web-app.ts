import { request } from 'node:http';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';

import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { proxy } from 'hono/proxy';

/** The exported app; every address that is no file is one of its screens. */
export function exportedWebApp(folder: string): Hono {
  return new Hono()
    .use(serveStatic({ root: folder }))
    .get('*', serveStatic({ root: folder, path: 'index.html' }));
}

/** The app as a running Metro serves it, so that one Metro does for several services. */
export function liveWebApp(metroUrl: string): Hono {
  return new Hono().all('*', (context) => {
    const { pathname, search } = new URL(context.req.url);
    return proxy(`${metroUrl}${pathname}${search}`, context.req);
  });
}

/** Passes the web sockets of fast refresh on to Metro. */
export function tunnelToMetro(metroUrl: string) {
  return (incoming: IncomingMessage, socket: Duplex, head: Buffer) => {
    const outgoing = request(`${metroUrl}${incoming.url}`, { headers: incoming.headers });
    outgoing.on('upgrade', (answer, metroSocket, metroHead) => {
      const headers = answer.rawHeaders.flatMap((name, index, all) =>
        index % 2 === 0 ? [`${name}: ${all[index + 1]}`] : [],
      );
      socket.write(`HTTP/1.1 101 Switching Protocols\r\n${headers.join('\r\n')}\r\n\r\n`);
      socket.write(metroHead);
      metroSocket.write(head);
      metroSocket.pipe(socket).pipe(metroSocket);
      metroSocket.on('error', () => socket.destroy());
      socket.on('error', () => metroSocket.destroy());
    });
    outgoing.on('response', () => socket.destroy());
    outgoing.on('error', () => socket.destroy());
    outgoing.end();
  };
}
