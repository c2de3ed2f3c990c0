/*
 * Watches a film's playing and muted states and acts only when it turns audible or stops being so,
 * keeping its own stop function registered with the preview coordination meanwhile.
 */
import type { VideoPlayer } from 'expo-video';
import { useEffect } from 'react';

import {
  clearActivePreview,
  setActivePreview,
  stopActivePreview,
} from '@/modules/player/lib/preview-coordination';

/** A film that can be heard silences the player and any preview. Neither goes on after it by itself. */
export function useFilmSound(film: VideoPlayer): void {
  useEffect(() => {
    let isHeard = false;
    const stop = () => {
      film.pause();
      leave();
    };
    const leave = () => {
      isHeard = false;
      clearActivePreview(stop);
    };
    const follow = () => {
      const isAudible = film.playing && !film.muted;
      if (isAudible === isHeard) return;
      if (!isAudible) {
        leave();
        return;
      }
      isHeard = true;
      // The previous preview must stop before this one registers, or the film would stop itself.
      stopActivePreview();
      setActivePreview(stop);
    };
    const subscriptions = [
      film.addListener('playingChange', follow),
      film.addListener('mutedChange', follow),
    ];
    // A film already playing when the effect runs sends no event for it.
    follow();
    return () => {
      subscriptions.forEach((subscription) => subscription.remove());
      leave();
    };
  }, [film]);
}
