import { Image } from 'expo-image';
import { type ReactNode, useRef } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { StorySpinner } from '@/modules/stories/components/story-frame';
import { StoryProgress } from '@/modules/stories/components/story-progress';
import type { useStoryImageLayers } from '@/modules/stories/lib/use-story-image-layers';
import { DRAG_START, type StorySequence } from '@/modules/stories/lib/use-story-sequence';
import { gradient } from '@/shared/theme/gradient';
import { STORY_COLORS } from '@/shared/theme/mode-colors';
import { CONTENT_GUTTER, ICON, SPACE } from '@/shared/theme/tokens';
import { COMPACT_ICON_BUTTON_SIZE } from '@/shared/ui/icon-button';

const HOLD_MS = 160;
const BACKDROP_BLUR = 40;

type Place = { pageX: number; pageY: number };

type StoryStageProps = {
  sequence: StorySequence;
  count: number;
  storyId: string;
  /** What the picture is called. */
  description: string;
  images: ReturnType<typeof useStoryImageLayers>;
  /** Plays in place of a picture. */
  film?: ReactNode;
  isWaiting: boolean;
  /** Stands under the progress: whose story it is, and the buttons. */
  header: ReactNode;
  /** What is written under the story, and what can be done about it. */
  children: ReactNode;
  onHold: (isHeld: boolean) => void;
};

/**
 * A story over the whole screen, with the gestures that lead to others. Its parts stay the same ones
 * from story to story: a quick tap on a control that has just appeared would count as a stray.
 */
export function StoryStage({
  sequence,
  count,
  storyId,
  description,
  images,
  film,
  isWaiting,
  header,
  children,
  onHold,
}: StoryStageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { layers, backdropImage, showImage, markImageFailed } = images;
  const pressedPlace = useRef<Place>(null);

  const tap = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    // A keyboard or a screen reader presses no place.
    if (!pageX && !pageY) {
      sequence.switchByTap();
      return;
    }
    // With a mouse a drag ends as a press.
    const from = pressedPlace.current;
    const hasMoved = from && Math.hypot(pageX - from.pageX, pageY - from.pageY) > DRAG_START;
    if (!hasMoved) sequence.switchByTap(pageX);
  };

  return (
    <GestureDetector gesture={sequence.swipe}>
      <Animated.View style={[styles.stage, sequence.dragStyle]}>
        {backdropImage ? (
          <Image
            source={backdropImage.url}
            contentFit="cover"
            blurRadius={BACKDROP_BLUR}
            style={styles.backdrop}
          />
        ) : null}
        {layers.map((layer) => (
          <Image
            key={layer.storyId}
            source={layer.url}
            contentFit="contain"
            accessibilityLabel={layer.storyId === storyId ? description : undefined}
            onLoad={() => showImage(layer)}
            onError={() => markImageFailed(layer.storyId)}
            style={StyleSheet.absoluteFill}
          />
        ))}
        {film}
        {isWaiting ? <StorySpinner /> : null}
        <Pressable
          role="button"
          aria-label="Следующая история"
          accessibilityHint="Нажатие слева — предыдущая история, удержание — пауза"
          accessibilityActions={[{ name: 'previous', label: 'Предыдущая история' }]}
          onAccessibilityAction={() => sequence.switchByTap(0)}
          delayLongPress={HOLD_MS}
          onLongPress={() => onHold(true)}
          onPressOut={() => onHold(false)}
          onPressIn={({ nativeEvent }) => (pressedPlace.current = nativeEvent)}
          onPress={tap}
          style={StyleSheet.absoluteFill}
        />
        <View style={[styles.top, { paddingTop: top + SPACE.sm }]}>
          <StoryProgress count={count} activeIndex={sequence.index} progress={sequence.progress} />
          <View style={styles.header}>{header}</View>
        </View>
        <View style={[styles.bottom, { paddingBottom: bottom + SPACE.md }]}>{children}</View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.55 },
  top: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    gap: SPACE.sm,
    paddingHorizontal: CONTENT_GUTTER,
    // The texts stand where the shade is dark.
    paddingBottom: SPACE.xxxl,
    ...gradient(STORY_COLORS.topShade),
    pointerEvents: 'box-none',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    // The icon of the last button, not its touch area, ends where the progress does.
    marginRight: -(COMPACT_ICON_BUTTON_SIZE - ICON.size) / 2,
    pointerEvents: 'box-none',
  },
  bottom: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    gap: SPACE.md,
    paddingTop: SPACE.xxxl,
    paddingHorizontal: CONTENT_GUTTER,
    ...gradient(STORY_COLORS.bottomShade),
    pointerEvents: 'box-none',
  },
});
