import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

import type { Family } from '@/server/core/family';

/** The path of the film that seeded records share. */
export const SAMPLE_FILM_PATH = '/api/films/sample.mp4';

const app = new Hono().get(
  '/films/sample.mp4',
  serveStatic({ path: 'assets/videos/auth-hero-loop.mp4' }),
);

export const films = { routes: () => app } satisfies Family;
