import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

import type { Family } from '@/server/core/family';

/** The path of the film that seeded records share. */
export const SAMPLE_FILM_PATH = '/api/films/sample.mp4';

/** The same film under an address of its own, as members' films have them. */
export const getMemberFilmPath = (number: number): string =>
  `/api/films/post-videos/member/0a1b2c3d-0000-4000-8000-${String(number).padStart(12, '0')}.mp4`;

export const isFilm = (path: string): boolean => /\.(mp4|mov|webm)$/i.test(path);

const sendSample = serveStatic({ path: 'assets/videos/auth-hero-loop.mp4' });

const app = new Hono()
  .get('/films/sample.mp4', sendSample)
  .get('/films/post-videos/:member/:name', sendSample);

export const films = { routes: () => app } satisfies Family;
