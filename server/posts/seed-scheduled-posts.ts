/*
 * Gives the queue of waiting posts its first entries, in the same shape as a scheduling request
 * leaves behind.
 */
import { getMemberFilmPath } from '@/server/films/films';
import type { WaitingPost } from '@/server/posts/waiting-posts';

const MINUTE_MS = 60000;
const HOUR_MS = 60 * MINUTE_MS;

/**
 * Reads the clock at the call, so the times lie ahead of the moment of seeding and not of the
 * moment the module loads.
 */
const scheduleIn = (delay: number) => new Date(Date.now() + delay).toISOString();

const PHOTOS = ['posts/rehearsal.jpg', 'posts/stage.jpg'];
const FILM = getMemberFilmPath(5);

/**
 * The entries needn't stand in order of time, as listWaiting sorts them: the last one here, due in
 * 50 seconds, comes first there.
 */
export const seedScheduledPosts = (): WaitingPost[] => [
  {
    id: 'scheduled-photos',
    body: {
      content: 'Два кадра с репетиции',
      mediaUrl: PHOTOS[0],
      mediaUrls: PHOTOS,
      mediaType: 'image',
      scheduledAt: scheduleIn(20 * HOUR_MS),
    },
  },
  {
    id: 'scheduled-film',
    body: {
      content: '',
      mediaUrl: FILM,
      mediaUrls: [FILM],
      mediaType: 'video',
      scheduledAt: scheduleIn(44 * HOUR_MS),
    },
  },
  {
    id: 'scheduled-release',
    body: {
      content: '',
      attachedReleaseId: 'release-first-snow',
      scheduledAt: scheduleIn(70 * HOUR_MS),
    },
  },
  {
    id: 'scheduled-link',
    body: {
      content:
        '<strong>Новый сингл</strong> уже скоро. Подробности — <a href="https://example.com/low-end">в статье</a>',
      linkPreviewUrl: 'https://example.com/low-end',
      scheduledAt: scheduleIn(3 * HOUR_MS),
    },
  },
  {
    id: 'scheduled-soon',
    body: { content: 'Выходим в эфир!', scheduledAt: scheduleIn(50000) },
  },
];
