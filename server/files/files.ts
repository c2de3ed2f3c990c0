/*
 * Serves files by their storage keys and takes in files that were announced before. The picture
 * routes and the signed addresses fall back on a drawn picture when the store has nothing under
 * the key, while the plain file route answers that nothing was found. The routes call `getState`
 * within each request, so they work on the state of that moment.
 */
import { type Context, Hono } from 'hono';

import type { Family } from '@/server/core/family';
import { sendRange } from '@/server/core/send-range';
import type { State } from '@/server/core/state';
import { commentMedia } from '@/server/files/comment-media';
import { drawPicture } from '@/server/files/draw-picture';
import { getFileLinks } from '@/server/files/file-links';
import { getFiles, type StoredFile } from '@/server/files/file-store';
import { upload } from '@/server/files/upload';

const sendFile = (context: Context, { type, bytes }: StoredFile) =>
  sendRange(context, {
    type,
    size: bytes.byteLength,
    // `slice` leaves out the byte at `end`: 0 and 100 yield 100 bytes.
    read: (start, end) => bytes.slice(start, end),
  });

/**
 * The storage. A picture that nobody uploaded is drawn. An address to put a file to is the
 * permission to do so: no token goes there.
 */
function routes(getState: () => State): Hono {
  const sendPicture = async (context: Context, key: string) => {
    const stored = getFiles(getState()).find(key);
    if (stored) return sendFile(context, stored);
    // A missing, zero or non-numeric `w` falls back to a width of 640.
    const bytes = await drawPicture(key, Number(context.req.query('w')) || 640);
    return context.body(new Uint8Array(bytes), 200, { 'Content-Type': 'image/png' });
  };
  // The order counts: `/files/:key{.+}` also matches paths under `/files/image/` and
  // `/files/signed/`, so it has to come after them. The pattern `.+` lets a key contain slashes.
  return new Hono()
    .get('/images/:key{.+}', (context) => {
      // Another picture has another key.
      context.header('Cache-Control', 'private, max-age=86400');
      return sendPicture(context, context.req.param('key'));
    })
    .get('/files/image/:key{.+}', (context) => sendPicture(context, context.req.param('key')))
    .get('/files/signed/:token', (context) => {
      // An unknown token and an expired one both yield undefined, and get the same answer.
      const key = getFileLinks(getState()).findKey(context.req.param('token'));
      return key ? sendPicture(context, key) : context.json({ message: 'Link expired' }, 403);
    })
    .get('/files/:key{.+}', (context) => {
      const stored = getFiles(getState()).find(context.req.param('key'));
      return stored ? sendFile(context, stored) : context.notFound();
    })
    .put('/files/:key{.+}', async (context) => {
      // The store compares the whole header: `text/plain; charset=utf-8` does not match an
      // expected `text/plain`.
      const type = context.req.header('content-type') ?? '';
      const bytes = await context.req.arrayBuffer();
      const isKept = getFiles(getState()).put(context.req.param('key'), { type, bytes });
      return context.body(null, isKept ? 200 : 403);
    });
}

export const files = {
  endpoints: { ...upload, ...commentMedia },
  routes,
  control: {
    /** Ends the life of all signed addresses that were handed out. */
    endFileLinks: (state: State): void => getFileLinks(state).endAll(),
  },
} satisfies Family;
