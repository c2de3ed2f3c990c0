/*
 * Plays a short intro once and then a loop, with one player for each clip. The shared heroClock
 * keeps the moment each clip first started, so a hero mounted or resumed later joins at the same
 * point. Player events drive the change: the intro's end starts the loop player, and its playing
 * event sets isLooping, which removes the intro view and hands the loop to the effect.
 */
import { useEventListener } from 'expo';
import { Image } from 'expo-image';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import poster from '@/assets/images/auth-hero-poster.jpg';
import introClip from '@/assets/videos/auth-hero-intro.mp4';
import loopClip from '@/assets/videos/auth-hero-loop.mp4';
import { heroClock, playInSync, startedAtNow } from '@/modules/launch/lib/hero-clock';
import { prepareSilentPlayer } from '@/shared/lib/silent-player';

type AuthHeroVideoProps = {
  width: number;
  height: number;
  canPlay: boolean;
  onDrawn?: () => void;
};

const startsWithLoop = () => heroClock.isIntroSkipped || heroClock.loopStartedAt !== null;

/** An intro, then an endless loop. All heroes show the same moment of them. */
export function AuthHeroVideo({ width, height, canPlay, onDrawn }: AuthHeroVideoProps) {
  // Fixed at mount: the clock changes while this hero plays, and a fresh reading would drop the
  // intro's clip midway.
  const [hasIntro] = useState(() => !startsWithLoop());
  const [isLooping, setIsLooping] = useState(!hasIntro);
  const [isLoopDrawn, setIsLoopDrawn] = useState(false);
  // A player without a clip holds no decoder.
  const introPlayer = useVideoPlayer(hasIntro ? introClip : null, prepareSilentPlayer);
  const loopPlayer = useVideoPlayer(loopClip, (player) => {
    prepareSilentPlayer(player);
    player.loop = true;
  });

  useEventListener(introPlayer, 'playingChange', ({ isPlaying }) => {
    // The first hero to play sets the start; ??= keeps it for later heroes and for resumes after a
    // pause.
    if (isPlaying) heroClock.introStartedAt ??= startedAtNow(introPlayer);
  });
  useEventListener(introPlayer, 'playToEnd', () => playInSync(loopPlayer, heroClock.loopStartedAt));
  useEventListener(loopPlayer, 'playingChange', ({ isPlaying }) => {
    if (!isPlaying) return;
    heroClock.loopStartedAt ??= startedAtNow(loopPlayer);
    // Switching here, not at playToEnd, leaves the intro's last frame up until the loop really
    // plays.
    setIsLooping(true);
  });

  useEffect(() => {
    const player = isLooping ? loopPlayer : introPlayer;
    if (!canPlay) {
      player.pause();
      return;
    }
    // After the switch the loop is already playing, and a second start would disturb it.
    if (player.playing) return;
    const play = () =>
      playInSync(player, isLooping ? heroClock.loopStartedAt : heroClock.introStartedAt);
    if (player.status === 'readyToPlay') {
      play();
      return;
    }
    // A clip still loading starts from this listener, which removes itself once used; the cleanup
    // drops it if canPlay or the player changes first.
    const waiting = player.addListener('statusChange', ({ status }) => {
      if (status !== 'readyToPlay') return;
      waiting.remove();
      play();
    });
    return () => waiting.remove();
  }, [canPlay, introPlayer, isLooping, loopPlayer]);

  const box = [styles.layer, { width, height }];
  const view = { contentFit: 'cover', nativeControls: false, surfaceType: 'textureView' } as const;

  return (
    <>
      {isLooping ? <Image source={poster} contentFit="cover" style={box} /> : null}
      <VideoView
        {...view}
        player={loopPlayer}
        style={[box, !isLoopDrawn && styles.hidden]}
        onFirstFrameRender={() => {
          // Until this frame the loop view is transparent, so the intro or the poster shows in its
          // place.
          setIsLoopDrawn(true);
          onDrawn?.();
        }}
      />
      {isLooping ? null : (
        <VideoView {...view} player={introPlayer} style={box} onFirstFrameRender={onDrawn} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0 },
  hidden: { opacity: 0 },
});
