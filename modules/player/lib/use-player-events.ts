/*
 * Links the player service, the store, the saved queue and previews while the calling component is
 * mounted. Service events flow into the store, store changes flow into the file, and a sounding
 * preview reaches back to pause playback. Mounting and returning to the foreground both bring the
 * store in line with the service, and unmounting undoes the links.
 */
import { useLayoutEffect } from 'react';
import { AppState } from 'react-native';

import { nativePlayer } from '@/modules/player/lib/native-player';
import {
  closePlayer,
  pausePlayback,
  PLAYBACK_FAILED_MESSAGE,
} from '@/modules/player/lib/player-controller';
import { setMainPlaybackPause, stopActivePreview } from '@/modules/player/lib/preview-coordination';
import {
  restoreSavedQueue,
  saveQueue,
  startSavingQueue,
} from '@/modules/player/lib/queue-persistence';
import { syncWithService } from '@/modules/player/lib/sync-with-service';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { usePlayerStore } from '@/modules/player/lib/use-player-store';
import { useSessionStore } from '@/modules/session/lib/use-session-store';
import { showToast } from '@/shared/lib/show-toast';

function listenToService() {
  const { applyPlaybackState, applyTrackChange, applyPosition } = usePlayerStore.getState();
  return [
    nativePlayer.addListener('onPlaybackState', (state) => {
      applyPlaybackState(state);
      // The other half of the exclusion: a preview pauses the player, and the player sounding ends
      // the preview.
      if (state.isPlaying) stopActivePreview();
    }),
    nativePlayer.addListener('onTrackChange', applyTrackChange),
    nativePlayer.addListener('onPosition', applyPosition),
    nativePlayer.addListener('onError', () => showToast(PLAYBACK_FAILED_MESSAGE)),
  ];
}

function startPlayerBridge(): () => void {
  // Comes before saving starts, so the queue just read isn't written back, and before the sync,
  // which compares the store's queue with the service's.
  restoreSavedQueue();
  const stopSaving = startSavingQueue();
  const serviceListeners = listenToService();

  // Told of a sign-out before the signed-in screens go, this closes the player in time.
  const stopWatchingSession = useSessionStore.subscribe(({ status }, previous) => {
    if (status === 'signed-out' && previous.status === 'signed-in') tellPlayer(closePlayer());
  });
  // The position isn't written while it moves during playback, so going to the background saves
  // it.
  const appState = AppState.addEventListener('change', (state) => {
    if (state === 'active') tellPlayer(syncWithService());
    else if (state === 'background') saveQueue();
  });
  setMainPlaybackPause(() => tellPlayer(pausePlayback()));
  // AppState reports changes only, so the first sync has to be started here.
  tellPlayer(syncWithService());

  return () => {
    stopSaving();
    setMainPlaybackPause(null);
    stopWatchingSession();
    appState.remove();
    for (const listener of serviceListeners) listener.remove();
  };
}

/** Ties the player together for as long as a user is signed in. */
export function usePlayerEvents(): void {
  // Ahead of the effects of the screens: the full player leaves when it finds no queue.
  useLayoutEffect(startPlayerBridge, []);
}
