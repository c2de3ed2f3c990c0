/*
 * Plays the film of one story and tells its owner how that goes: ready, failed, the share played,
 * ended. Pausing and muting come in as props, and the player's status decides whether a wish to
 * play can be carried out yet. Status is followed through React state, while progress and the end
 * come straight from the player's listeners.
 */
import { useEvent } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFilmSound } from '@/modules/player/lib/use-film-sound';

/**
 * In seconds: ten reports for each second of film keep the progress moving smoothly.
 */
const REPORT_SECONDS = 0.1;

function mute(player: VideoPlayer, isMuted: boolean): void {
  player.muted = isMuted;
}

type StoryVideoProps = {
  url: string;
  description: string;
  isPaused: boolean;
  isMuted: boolean;
  /** Called each time it is ready to go on. */
  onSettled: () => void;
  onFailed: () => void;
  /** From 0 to 1. */
  onProgress: (share: number) => void;
  /** Called once; nothing is reported after it. */
  onEnded: () => void;
};

/** A film that plays once. To play it again, its owner makes another one. */
export function StoryVideo({
  url,
  description,
  isPaused,
  isMuted,
  onSettled,
  onFailed,
  onProgress,
  onEnded,
}: StoryVideoProps) {
  // The interval is set while the player is being created, before any listener is added.
  const player = useVideoPlayer(url, (film) => {
    film.timeUpdateEventInterval = REPORT_SECONDS;
  });
  useFilmSound(player);
  // The first value is the player's current status, so there is something to go by before the
  // first event.
  const { status } = useEvent(player, 'statusChange', { status: player.status });

  // A separate effect, so the sound can be switched without touching playback.
  useEffect(() => mute(player, isMuted), [isMuted, player]);

  // While the film loads or after an error this is false whatever the owner wants; the film starts
  // by itself once the status becomes `readyToPlay`.
  const isPlaying = !isPaused && status === 'readyToPlay';
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [isPlaying, player]);

  // An effect event reads the latest callbacks, so the effect can depend on `status` alone.
  // Otherwise new callback identities on a render of the owner would report the same status again.
  const reportStatus = useEffectEvent(() => {
    if (status === 'readyToPlay') onSettled();
    if (status === 'error') onFailed();
  });
  useEffect(() => reportStatus(), [status]);

  const reportProgress = useEffectEvent(onProgress);
  const reportEnd = useEffectEvent(onEnded);
  // Silent from the moment that another story is on show: its progress begins anew.
  useLayoutEffect(() => {
    // It belongs to this subscription, so a new player starts with a fresh flag.
    let hasEnded = false;
    const subscriptions = [
      player.addListener('timeUpdate', ({ currentTime }) => {
        // The duration may be 0 while it isn't known, and dividing by it would give no usable
        // share. With it known, 2.5 s of 10 s reports 0.25, and a time slightly past the end, such
        // as 10.02 s, is held at 1.
        if (!hasEnded && player.duration > 0) {
          reportProgress(Math.min(currentTime / player.duration, 1));
        }
      }),
      player.addListener('playToEnd', () => {
        if (hasEnded) return;
        // The flag is set before the report, so a late time update can't move the progress after
        // the owner has gone on.
        hasEnded = true;
        reportEnd();
      }),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [player]);

  return (
    <View accessible role="img" aria-label={description} style={StyleSheet.absoluteFill}>
      <VideoView
        player={player}
        nativeControls={false}
        contentFit="contain"
        surfaceType="textureView"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
