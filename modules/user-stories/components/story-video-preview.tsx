import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { prepareSilentPlayer } from '@/shared/lib/silent-player';

type StoryVideoPreviewProps = { uri: string; isPaused: boolean };

/** The picked video as its story will look, without sound. */
export function StoryVideoPreview({ uri, isPaused }: StoryVideoPreviewProps) {
  const player = useVideoPlayer(uri, (created) => {
    prepareSilentPlayer(created);
    created.loop = true;
  });

  // A browser's player needs its view first.
  useEffect(() => {
    if (isPaused) player.pause();
    else player.play();
  }, [isPaused, player]);

  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="cover"
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
}
