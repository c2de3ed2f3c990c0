/*
 * Covers the screen with a video under a header that has its name and a close button. The window
 * is always shown, so the parent opens it by mounting and closes it by unmounting in onClose,
 * which both the back action and the button call. Film owns the player, whose life is therefore
 * tied to that of the viewer.
 */
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFilmSound } from '@/modules/player/lib/use-film-sound';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { OverlayWindow } from '@/shared/ui/overlay-window';

type VideoViewerProps = { uri: string; fileName: string; onClose: () => void };

/** Plays one video full screen for as long as it is mounted. */
export function VideoViewer({ uri, fileName, onClose }: VideoViewerProps) {
  const palette = usePalette();
  // The insets become padding inside the coloured view, so the background reaches the edges while
  // the header and the video keep clear of the system bars.
  const { top, bottom } = useSafeAreaInsets();

  return (
    <OverlayWindow label={fileName} isShown isFading onBack={onClose}>
      <View
        style={[
          styles.screen,
          { paddingTop: top, paddingBottom: bottom, backgroundColor: palette.canvas },
        ]}
      >
        <View style={styles.header}>
          <AppText variant="bodyStrong" numberOfLines={1} style={styles.name}>
            {fileName}
          </AppText>
          <IconButton icon={XmarkSolidIcon} accessibilityLabel="Закрыть" onPress={onClose} />
        </View>
        <Film uri={uri} />
      </View>
    </OverlayWindow>
  );
}

function Film({ uri }: { uri: string }) {
  // The hook releases the player on unmount, so closing the viewer needs no explicit stop. A
  // different uri brings a new player, which the effect below then starts.
  const player = useVideoPlayer(uri);
  useFilmSound(player);
  // A browser's player needs its view first.
  useEffect(() => player.play(), [player]);
  return <VideoView player={player} nativeControls contentFit="contain" style={styles.film} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingLeft: SPACE.lg,
    paddingRight: SPACE.xs,
  },
  name: { flex: 1 },
  film: { flex: 1 },
});
