import { renderHook } from '@testing-library/react-native';
import type { VideoPlayer } from 'expo-video';

import { setMainPlaybackPause, stopActivePreview } from '@/modules/player/lib/preview-coordination';
import { useFilmSound } from '@/modules/player/lib/use-film-sound';

function makeFilm() {
  const listeners = new Set<() => void>();
  const change = (state: object) => {
    Object.assign(film, state);
    listeners.forEach((listener) => listener());
  };
  const film = {
    playing: false,
    muted: false,
    pause: () => change({ playing: false }),
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
  };
  return { film, change };
}

const showFilm = async () => {
  const shown = makeFilm();
  await renderHook(() => useFilmSound(shown.film as unknown as VideoPlayer));
  return shown;
};

it('a film silences the player once it can be heard, and the film before it', async () => {
  const pausePlayer = jest.fn();
  setMainPlaybackPause(pausePlayer);
  const first = await showFilm();
  first.change({ muted: true, playing: true });
  expect(pausePlayer).not.toHaveBeenCalled();
  first.change({ muted: false });
  expect(pausePlayer).toHaveBeenCalledTimes(1);

  const second = await showFilm();
  second.change({ playing: true });
  expect(first.film.playing).toBe(false);
  expect(second.film.playing).toBe(true);

  // The player sounds again.
  stopActivePreview();
  expect(second.film.playing).toBe(false);
});
