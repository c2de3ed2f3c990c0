/*
 * Serves stored bytes on plain Hono routes. Both picture routes share one handler, which falls
 * back to a drawn SVG, while the general file route answers 404 for an unknown key. The state is
 * fetched anew on each request, so a replaced state is seen at once.
 */
import { type Context, Hono } from 'hono';

import { drawPicture } from '@/server/pictures/draw-picture';
import type { StoredFile } from '@/server/state/file-store';
import type { State } from '@/server/state/state';

const sendFile = (context: Context, { type, bytes }: StoredFile) =>
  context.body(bytes, 200, { 'Content-Type': type });

/** Pictures and files by storage key. A picture that nobody uploaded is drawn. */
export function files(getState: () => State): Hono {
  const sendPicture = (context: Context, key: string) => {
    const stored = getState().files.find(key);
    if (stored) return sendFile(context, stored);
    const picture = drawPicture(key, Number(context.req.query('w') ?? 640));
    return context.body(picture, 200, { 'Content-Type': 'image/svg+xml' });
  };
  // The order matters: the last pattern also matches /files/image/ addresses and would take them
  // if it came first. {.+} lets a key contain slashes.
  return new Hono()
    .get('/images/:key{.+}', (context) => sendPicture(context, context.req.param('key')))
    .get('/files/image/:key{.+}', (context) => sendPicture(context, context.req.param('key')))
    .get('/files/:key{.+}', (context) => {
      const stored = getState().files.find(context.req.param('key'));
      return stored ? sendFile(context, stored) : context.notFound();
    });
}
