/*
 * Starts a journey signed in, with a saved queue already in the browser's storage, and gives tests
 * a view of what the page plays. The storage fixture logs in over HTTP and adds the queue beside
 * the tokens. The page fixture then installs an init script that records media key handlers and
 * audio elements on `window`. `listen` and `pressNextKey` read those two records, so they work
 * only on pages made by this `test`.
 */
import type { Page } from '@playwright/test';

import { test as journey } from '@/journeys/support/journey';
import { signedInStorage } from '@/journeys/support/signed-in-storage';
import type { SavedPlayerQueue } from '@/modules/player/lib/saved-queue';
import { listPlayerTracks } from '@/server/releases/release-tracks';
import { seedReleases } from '@/server/releases/seed-releases';

/** An album as the player of the last run would have kept it. */
function makeSavedQueue(address: string, length: number): SavedPlayerQueue {
  // Tracks without an `audioUrl` are dropped first, so each queue entry has something to play.
  const album = seedReleases()
    .filter(({ id }) => id === 'release-paper-boats')
    .flatMap(listPlayerTracks)
    .filter(({ audioUrl }) => audioUrl);
  // The index wraps round the album: with five playable tracks, entry 5 is track 0 again, so ids
  // repeat in a longer queue.
  const tracks = Array.from({ length }, (_, index) => album[index % album.length]!);
  return {
    queue: tracks.map(({ id, name, artist, releaseId, audioUrl, duration }) => ({
      id,
      title: name,
      artist,
      releaseId,
      releaseName: 'Бумажные кораблики',
      artworkUrl: `${address}/api/images/covers/paper-boats.jpg?w=640`,
      audioUrl: `${address}${audioUrl}`,
      durationSeconds: (duration?.minutes ?? 0) * 60 + (duration?.seconds ?? 0),
    })),
    queueTitle: 'Бумажные кораблики',
    currentIndex: 0,
    positionMs: 0,
    durationMs: 204000,
    hasNext: true,
    repeatMode: 'off',
    isShuffled: false,
  };
}

/** Journeys that begin with a paused album of five tracks in the player, again and again in a longer queue. */
export const test = journey.extend<{ queueLength: number }>({
  queueLength: [5, { option: true }],
  // Asking for `service` makes Playwright set it up before this fixture, though its value is not
  // used here.
  storageState: async ({ host, service: _, queueLength }, provide) => {
    const storage = await signedInStorage(host.address, 'artist@example.com');
    storage.origins[0]?.localStorage.push({
      name: 'file:///document/player-queue.json',
      value: JSON.stringify(makeSavedQueue(host.address, queueLength)),
    });
    await provide(storage);
  },
  page: async ({ page }, provide) => {
    // Init scripts run before the page's own, so the app meets the replaced `Audio` and
    // `setActionHandler` from its first line.
    await page.addInitScript(() => {
      const mediaKeys: Partial<Record<MediaSessionAction, MediaSessionActionHandler | null>> = {};
      navigator.mediaSession.setActionHandler = (key, press) => {
        mediaKeys[key] = press;
      };
      const sounds: HTMLAudioElement[] = [];
      const { Audio } = window;
      Object.assign(window, {
        mediaKeys,
        sounds,
        // A plain `function`, since an arrow cannot be called with `new`. The object it returns
        // takes the place of `this`, so the caller gets a real audio element.
        Audio: function (source?: string) {
          const sound = new Audio(source);
          sounds.push(sound);
          return sound;
        },
      });
    });
    await provide(page);
  },
});

/** The second at which something can be heard, or null in silence. */
export const listen = (page: Page): Promise<number | null> =>
  page.evaluate(() => {
    const { sounds } = window as unknown as { sounds: HTMLAudioElement[] };
    // A `readyState` above 2 means that data beyond the current position is there; an element that
    // is still buffering counts as silent.
    const heard = sounds.filter(({ paused, readyState }) => !paused && readyState > 2);
    if (heard.length > 1) throw new Error('Two sounds at once');
    return heard[0]?.currentTime ?? null;
  });

/** Presses "next track" on a keyboard or a headset. */
export const pressNextKey = (page: Page) =>
  page.evaluate(() =>
    (window as unknown as { mediaKeys: { nexttrack: () => void } }).mediaKeys.nexttrack(),
  );

export { expect } from '@playwright/test';
