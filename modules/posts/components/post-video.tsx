import { Image } from 'expo-image';
import { useIsFocused } from 'expo-router';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useIsSectionActive } from '@/modules/home/lib/section-activity';
import { useFilmSound } from '@/modules/player/lib/use-film-sound';
import { PlayBadge } from '@/modules/posts/components/play-badge';
import { clampMediaAspect } from '@/modules/posts/lib/media-size';
import { useIsPostOnScreen } from '@/modules/posts/lib/posts-on-screen';
import { useVideoFrame } from '@/modules/posts/lib/use-video-frame';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS } from '@/shared/theme/tokens';
import { InnerStroke } from '@/shared/ui/inner-stroke';

const RATIO_WITHOUT_FRAME = 16 / 9;
const MAX_HEIGHT = 420;

type PostVideoProps = {
  url: string;
  width: number;
  /** Absent: as high as the film asks for. */
  height?: number;
  description: string;
  /** The one on show, where a post has several. */
  isCurrent: boolean;
  isBleed: boolean;
};

/** A still picture of a film until the reader starts it in its place. */
export function PostVideo({ height, ...video }: PostVideoProps) {
  const styles = useThemedStyles();
  const { url, width, description, isBleed } = video;
  const frame = useVideoFrame(url);
  const [isStarted, setIsStarted] = useState(false);
  const ratio = frame ? frame.width / frame.height : RATIO_WITHOUT_FRAME;
  const size = { width, height: height ?? Math.min(width / clampMediaAspect(ratio), MAX_HEIGHT) };
  const radius = isBleed ? 0 : RADIUS.md;

  if (isStarted) return <PlayingVideo {...video} height={size.height} />;
  return (
    <Pressable
      role="button"
      aria-label={description}
      accessibilityHint="Включить видео"
      onPress={() => setIsStarted(true)}
      style={({ pressed }) => [
        size,
        styles.cover,
        { borderRadius: radius },
        pressed && styles.pressed,
      ]}
    >
      <Image
        source={frame}
        contentFit="cover"
        contentPosition={{ top: '30%', left: '50%' }}
        transition={150}
        style={StyleSheet.absoluteFill}
      />
      <PlayBadge size={56} tone="media" />
      {isBleed ? null : <InnerStroke color={styles.edge.borderColor} radius={radius} />}
    </Pressable>
  );
}

export function PlayingVideo({
  url,
  width,
  height,
  description,
  isCurrent,
  isBleed,
}: PostVideoProps & { height: number }) {
  const styles = useThemedStyles();
  const player = useVideoPlayer(url);
  useFilmSound(player);
  const isScreenFocused = useIsFocused();
  const isSectionActive = useIsSectionActive();
  const isOnScreen = useIsPostOnScreen();
  const mayPlay = isCurrent && isOnScreen && isScreenFocused && isSectionActive;

  // A browser's player needs its view first.
  useEffect(() => player.play(), [player]);
  // It doesn't go on by itself: the reader has moved on.
  useEffect(() => {
    if (!mayPlay) player.pause();
  }, [mayPlay, player]);

  return (
    <View
      collapsable={false}
      aria-label={description}
      style={[styles.film, { width, height, borderRadius: isBleed ? 0 : RADIUS.md }]}
    >
      <VideoView
        player={player}
        nativeControls
        // The post around it isn't pressed. A view around the film that took the press for itself
        // would take the finger's movements from its buttons, too.
        onStartShouldSetResponder={() => true}
        // A drag along its time bar ends unheard: the next tap would be offered to the post as well.
        onResponderTerminationRequest={() => false}
        contentFit="contain"
        surfaceType="textureView"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: palette.neutralFill,
  },
  pressed: { opacity: 0.8 },
  edge: { borderColor: palette.contentEdge },
  film: { overflow: 'hidden', backgroundColor: 'black' },
}));
