/*
 * Draws a sent picture in a frame whose height follows the picture's proportions, and opens a
 * viewer on press. The aspect comes from a map that all pictures share, or is a usual one until
 * the picture has loaded and told its size. Picture is keyed by cacheKey, so another picture
 * starts with fresh state, while a new address for the same one keeps its aspect. A failed address
 * is remembered, and loading is tried again once the url differs from it.
 */
import { Image, type ImageLoadEventData } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { PICTURE_WIDTH, useBubbleLongPress } from '@/modules/messenger/components/message-bubble';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { ICON, RADIUS } from '@/shared/theme/tokens';
import { ImageIcon } from '@/shared/ui/icons/image-icon';
import { ImageViewer } from '@/shared/ui/image-viewer';

const HEIGHT = { min: 120, max: 320 };
const USUAL_ASPECT = 4 / 3;
const FADE_MS = 150;

/** By cache key: a picture that the thread draws again is as high as before, and nothing moves. */
const aspects = new Map<string, number>();

/**
 * Aspect is width over height, so a wide picture gives a low frame. A quotient of 500 is cut to
 * 320 and one of 80 is raised to 120; the "cover" fit then crops what doesn't match the frame.
 */
const getHeight = (aspect: number) =>
  Math.min(HEIGHT.max, Math.max(HEIGHT.min, Math.round(PICTURE_WIDTH / aspect)));

type ChatImageProps = {
  /** Null while none is known. */
  url: string | null;
  /** Names the picture whatever address it has. */
  cacheKey: string;
  description: string;
  isLoading: boolean;
  isUnavailable: boolean;
  onLoadFailed?: () => void;
};

/** A picture that somebody sent; a press shows it full screen. */
export const ChatImage = (props: ChatImageProps) => <Picture key={props.cacheKey} {...props} />;

function Picture({
  url,
  cacheKey,
  description,
  isLoading,
  isUnavailable,
  onLoadFailed,
}: ChatImageProps) {
  const styles = useThemedStyles();
  const openActions = useBubbleLongPress();
  const [aspect, setAspect] = useState(() => aspects.get(cacheKey) ?? USUAL_ASPECT);
  const [failedUrl, setFailedUrl] = useState<string | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  // Before any failure failedUrl is null too. Without the null check, a picture still waiting for
  // its address would count as failed.
  const hasFailed = url !== null && url === failedUrl;
  const shownUrl = hasFailed ? null : url;

  const rememberAspect = ({ source: { width, height } }: ImageLoadEventData) => {
    // A zero size would give an aspect of 0, Infinity or NaN and spoil the height, so it is
    // dropped. The first aspect stored for a key stays: 800 by 600 stores about 1.33, and later
    // loads change nothing.
    if (!(width > 0 && height > 0) || aspects.has(cacheKey)) return;
    aspects.set(cacheKey, width / height);
    setAspect(width / height);
  };

  const giveUp = () => {
    setFailedUrl(url);
    onLoadFailed?.();
  };

  return (
    <Pressable
      role="button"
      aria-label={description}
      accessibilityHint="Открыть на весь экран"
      disabled={!shownUrl}
      onPress={() => setIsOpen(true)}
      onLongPress={openActions}
      style={[styles.frame, { height: getHeight(aspect) }]}
    >
      {isUnavailable || hasFailed ? <ImageIcon {...ICON} color={styles.missing.color} /> : null}
      {isLoading ? <ActivityIndicator color={styles.spinner.color} /> : null}
      {shownUrl ? (
        <Image
          source={{ uri: shownUrl, cacheKey }}
          contentFit="cover"
          transition={FADE_MS}
          onLoad={rememberAspect}
          onError={giveUp}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      {isOpen && shownUrl ? (
        <ImageViewer
          uri={shownUrl}
          cacheKey={cacheKey}
          description={description}
          onClose={() => setIsOpen(false)}
        />
      ) : null}
    </Pressable>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  frame: {
    width: PICTURE_WIDTH,
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.md,
    backgroundColor: palette.neutralFill,
    overflow: 'hidden',
  },
  missing: { color: palette.textTertiary },
  spinner: { color: palette.accent },
}));
