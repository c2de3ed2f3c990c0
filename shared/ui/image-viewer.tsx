/*
 * Shows a picture over the whole screen with a close button, fading with the overlay's progress.
 * ImageViewer hands onClose to useOverlayTransition and uses the dismiss it gets back for both the
 * back action and the close button. A load error swaps the picture for FailedPicture, whose retry
 * button swaps it back.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VIEWER_COLORS } from '@/shared/theme/mode-colors';
import { CONTROL_HEIGHT, ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CloseIcon } from '@/shared/ui/icons/close-icon';
import { LiveRegion } from '@/shared/ui/live-region';
import { OverlayWindow } from '@/shared/ui/overlay-window';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type ImageViewerProps = {
  uri: string;
  /** The key under which the screen behind already cached the picture. */
  cacheKey?: string;
  /**
   * Labels both the overlay window and the picture for assistive technology.
   */
  description?: string;
  /**
   * Not called directly here: closing goes through dismiss, so the transition hook decides when
   * this runs.
   */
  onClose: () => void;
};

/** Shows one picture full screen for as long as it is mounted. */
export function ImageViewer({ uri, cacheKey, description, onClose }: ImageViewerProps) {
  // The insets pad the picture, but the close button is positioned absolutely and ignores that
  // padding, so it adds top itself: with top at 47 it sits at 47 + SPACE.sm.
  const { top, bottom } = useSafeAreaInsets();
  const { progress, dismiss, isShown } = useOverlayTransition({ isVisible: true, onClose });
  // Reading progress inside the worklet lets the opacity follow it without rendering the component
  // again.
  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }));
  // While this is true the Image is unmounted. Setting it back to false mounts a new one, which
  // starts a fresh load; another error simply leads back here.
  const [hasFailed, setHasFailed] = useState(false);

  return (
    <OverlayWindow label={description} isShown={isShown} onBack={dismiss}>
      <Animated.View style={[styles.backdrop, { paddingTop: top, paddingBottom: bottom }, fade]}>
        {hasFailed ? (
          <FailedPicture onRetry={() => setHasFailed(false)} />
        ) : (
          <Image
            source={{ uri, cacheKey }}
            accessibilityLabel={description}
            contentFit="contain"
            onError={() => setHasFailed(true)}
            style={styles.picture}
          />
        )}
        <Pressable
          role="button"
          aria-label="Закрыть"
          onPress={() => dismiss()}
          style={({ pressed }) => [
            styles.close,
            { top: top + SPACE.sm },
            pressed && styles.closePressed,
          ]}
        >
          <CloseIcon {...ICON} color={VIEWER_COLORS.icon} />
        </Pressable>
      </Animated.View>
    </OverlayWindow>
  );
}

/**
 * Takes the picture's flex space, so the backdrop and the close button stay where they are when a
 * load fails.
 */
function FailedPicture({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={[styles.picture, styles.failure]}>
      <LiveRegion accessible role="alert">
        <AppText variant="callout" style={styles.text}>
          Не удалось загрузить фото
        </AppText>
      </LiveRegion>
      <Pressable
        role="button"
        onPress={onRetry}
        style={({ pressed }) => [styles.retry, pressed && styles.closePressed]}
      >
        <AppText variant="callout" style={styles.text}>
          Повторить
        </AppText>
      </Pressable>
    </View>
  );
}

/**
 * Half of CONTROL_HEIGHT as the radius makes the square close button a circle and gives the wider
 * retry button fully round ends. Both buttons share closePressed, so a change there affects the
 * two.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: VIEWER_COLORS.canvas },
  picture: { flex: 1 },
  close: {
    position: 'absolute',
    right: SPACE.lg,
    width: CONTROL_HEIGHT,
    height: CONTROL_HEIGHT,
    borderRadius: CONTROL_HEIGHT / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: VIEWER_COLORS.control,
  },
  closePressed: { opacity: 0.7 },
  failure: { alignItems: 'center', justifyContent: 'center', gap: SPACE.lg, padding: SPACE.xl },
  text: { color: VIEWER_COLORS.icon, textAlign: 'center' },
  retry: {
    minHeight: CONTROL_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: SPACE.xl,
    borderRadius: CONTROL_HEIGHT / 2,
    backgroundColor: VIEWER_COLORS.control,
  },
});
