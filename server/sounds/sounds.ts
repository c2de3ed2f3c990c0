import { Hono } from 'hono';

import type { Family } from '@/server/core/family';
import { sendRange } from '@/server/core/send-range';
import { SoundFile } from '@/server/sounds/sound-file';

/** The path of a piece of music, as records name it. */
export const getSoundPath = (name: string, seconds: number): string =>
  `/api/sounds/${name}/${seconds}.wav`;

/** Music for every track, made up on the way. Players send no token. */
const app = new Hono().get('/sounds/:name/:file{\\d+\\.wav}', (context) => {
  const sound = new SoundFile(context.req.param('name'), parseInt(context.req.param('file'), 10));
  return sendRange(context, {
    type: 'audio/wav',
    size: sound.size,
    read: (start, end) => sound.read(start, end),
  });
});

export const sounds = { routes: () => app } satisfies Family;
