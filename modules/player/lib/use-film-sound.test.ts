/*
 * Checks who may sound when two films and the main player compete, using the real preview
 * coordination and a fake video element mounted into each film's player. Element events reach the
 * film's player, which tells the hook, and the hook sets off the registered pause. The
 * coordination is module state, which is how the second film finds the first one.
 */
import { renderHook } from '@testing-library/react-native';
import { useVideoPlayer } from 'expo-video';

import { setMainPlaybackPause, stopActivePreview } from '@/modules/player/lib/preview-coordination';
import { useFilmSound } from '@/modules/player/lib/use-film-sound';

/** What the browser's player drives: an element that tells of its changes once they have happened. */
function makeVideo() {
  const video = {
    paused: true,
    muted: false,
    play: () => turn(false, 'onplay'),
    pause: () => turn(true, 'onpause'),
  } as unknown as HTMLVideoElement;
  const turn = (paused: boolean, event: 'onplay' | 'onpause') => {
    // Asking for the state it is already in sends no event, as in a browser.
    if (video.paused === paused) return;
    // `paused` is read-only in the DOM type, so it can't be assigned directly.
    Object.assign(video, { paused });
    video[event]?.({ target: video } as never);
  };
  return video;
}

async function showFilm() {
  const { result } = await renderHook(() => {
    const film = useVideoPlayer('film.mp4');
    useFilmSound(film);
    return film;
  });
  const video = makeVideo();
  // The view's part.
  (result.current as unknown as { mountVideoView: (video: object) => void }).mountVideoView(video);
  const mute = (muted: boolean) => {
    video.muted = muted;
    video.onvolumechange?.({} as Event);
  };
  return { video, mute };
}

it('a film silences the player once it can be heard, never when it ends, and the film before it', async () => {
  const pausePlayer = jest.fn();
  setMainPlaybackPause(pausePlayer);
  const first = await showFilm();
  first.mute(true);
  first.video.play();
  expect(pausePlayer).not.toHaveBeenCalled();
  first.mute(false);
  expect(pausePlayer).toHaveBeenCalledTimes(1);

  const second = await showFilm();
  second.video.play();
  // Before registering itself, the second film ran the stop function the first one had left.
  expect(first.video.paused).toBe(true);
  expect(second.video.paused).toBe(false);
  expect(pausePlayer).toHaveBeenCalledTimes(2);
  second.video.pause();
  expect(pausePlayer).toHaveBeenCalledTimes(2);

  // The player sounds again.
  second.video.play();
  stopActivePreview();
  expect(second.video.paused).toBe(true);
});
