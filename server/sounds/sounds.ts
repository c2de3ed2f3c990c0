import { Hono } from 'hono';

import type { Family } from '@/server/core/family';
import { SoundFile } from '@/server/sounds/sound-file';

/** The path of a piece of music, as records name it. */
export const getSoundPath = (name: string, seconds: number): string =>
  `/api/sounds/${name}/${seconds}.wav`;

/** The first byte asked for, and the one after the last; null when the file has no such bytes. */
function readRange(header: string | undefined, size: number): [number, number] | null {
  const [, first = '', last = ''] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (!first && !last) return [0, size];
  const start = first ? Number(first) : Math.max(size - Number(last), 0);
  const end = first && last ? Math.min(Number(last) + 1, size) : size;
  return start < end ? [start, end] : null;
}

/** Music for every track, made up on the way. Players send no token. */
const app = new Hono().get('/sounds/:name/:file{\\d+\\.wav}', (context) => {
  const sound = new SoundFile(context.req.param('name'), parseInt(context.req.param('file'), 10));
  const requested = context.req.header('range');
  const range = readRange(requested, sound.size);
  if (!range) return context.body(null, 416, { 'Content-Range': `bytes */${sound.size}` });
  const [start, end] = range;
  return context.body(sound.read(start, end), requested ? 206 : 200, {
    'Accept-Ranges': 'bytes',
    'Content-Type': 'audio/wav',
    'Content-Length': String(end - start),
    ...(requested && { 'Content-Range': `bytes ${start}-${end - 1}/${sound.size}` }),
  });
});

export const sounds = { routes: () => app } satisfies Family;
