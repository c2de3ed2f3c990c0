/*
 * Shows a card above the bottom edge, over a scrim, and closes it by a drag, a press on the scrim
 * or the back action. All three end in `slideOutAndClose`, which moves the card out on the UI
 * thread and only then tells React and the owner. The card's position and the scrim's opacity both
 * follow `dragOffset`, so they can't drift apart. The drag runs alongside the content's own
 * scrolling, and the scroll position at its start decides which of the two it serves.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  SlideInDown,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { blurFieldBehind } from '@/shared/lib/blur-field-behind';
import { usePalette } from '@/shared/theme/appearance';
import { MODE_COLORS } from '@/shared/theme/mode-colors';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { useBlurTarget } from '@/shared/ui/blur-target';
import { contentPan } from '@/shared/ui/content-pan';
import { FrostedGlass } from '@/shared/ui/frosted-glass';
import { OverlayScrim } from '@/shared/ui/overlay-scrim';
import { OverlayWindow } from '@/shared/ui/overlay-window';

const SHEET_ENTER_MS = 260;
const SHEET_EXIT_MS = 200;

/** The share of its height beyond which a dragged sheet closes. */
const CLOSE_DISTANCE_SHARE = 0.25;
/** In points per second. */
const CLOSE_VELOCITY = 900;
/**
 * In points: a pull this far down starts the drag, and the same distance up gives it up, which
 * leaves the touch to the content.
 */
const DRAG_START = 8;

const MARGIN = 8;

type FloatingSheetProps = {
  accessibilityLabel: string;
  /** Called once the card has left the screen. */
  onClose: () => void;
  children: ReactNode;
};

/** A card over the screen's bottom edge that the user drags away; open for as long as it is mounted. */
export function FloatingSheet({ accessibilityLabel, onClose, children }: FloatingSheetProps) {
  const palette = usePalette();
  const blurTarget = useBlurTarget();
  // Also part of the way out: the card has to cross this gap besides its own height.
  const bottomGap = useSafeAreaInsets().bottom + MARGIN;
  // Set once the card is out, to hide the window even if the owner is slow to unmount the sheet.
  const [isClosed, setIsClosed] = useState(false);
  // The same fact as `isContentScrolled`, inverted: this one is for rendering, that one is for the
  // gesture's worklets. `trackContentScroll` changes both together.
  const [isAtTop, setIsAtTop] = useState(true);

  // 0 until the card's first layout.
  const sheetHeight = useSharedValue(0);
  // How far the card is below its resting place, in points; drags, the spring back and the way out
  // all write to it.
  const dragOffset = useSharedValue(0);
  const isContentScrolled = useSharedValue(false);
  // A drag that begins in scrolled content belongs to the content to its end.
  const isScrollingContent = useSharedValue(false);

  useEffect(() => blurFieldBehind(), []);

  const reportClose = () => {
    setIsClosed(true);
    onClose();
  };

  const slideOutAndClose = () => {
    'worklet';
    // A card 400 high with a gap of 42 travels to 442, just past the window's edge.
    dragOffset.set(
      withTiming(sheetHeight.get() + bottomGap, { duration: SHEET_EXIT_MS }, (hasEnded) => {
        // False when something else took over `dragOffset`, such as a new drag that caught the
        // card on its way out; the sheet then isn't reported as closed. The callback runs on the
        // UI thread, while `reportClose` sets React state and has to be sent over.
        if (hasEnded) scheduleOnRN(reportClose);
      }),
    );
  };

  // Stands for the scroll view's own gesture, so that the drag can name it as one to run
  // alongside; otherwise one would cancel the other.
  const contentScroll = Gesture.Native();
  const drag = Gesture.Pan()
    .activeOffsetY(DRAG_START)
    .failOffsetY(-DRAG_START)
    .simultaneousWithExternalGesture(contentScroll)
    .onStart(() => {
      // Read once, at the start: content that reaches its top during the drag doesn't hand the
      // rest of it to the card.
      isScrollingContent.set(isContentScrolled.get());
    })
    .onUpdate(({ translationY }) => {
      // Upward movement is cut to 0, so the card can't be pulled above its resting place.
      if (!isScrollingContent.get()) dragOffset.set(Math.max(0, translationY));
    })
    .onEnd(({ velocityY }, hasSucceeded) => {
      if (isScrollingContent.get()) return;
      // A card 400 high has to be dragged more than 100.
      const isFar = dragOffset.get() > sheetHeight.get() * CLOSE_DISTANCE_SHARE;
      // A quick flick down closes from any distance. A drag that was cancelled springs back
      // however far it went.
      if (hasSucceeded && (isFar || velocityY > CLOSE_VELOCITY)) slideOutAndClose();
      else dragOffset.set(withSpring(0));
    });

  const trackContentScroll = (offset: number) => {
    const isScrolled = offset > 0;
    // The two are opposites while nothing has changed, so being equal means that the content has
    // just left its top or come back to it. Other scroll events stop here and cause no render.
    if (isScrolled !== isAtTop) return;
    setIsAtTop(!isScrolled);
    isContentScrolled.set(isScrolled);
  };

  // A card 400 high dragged by 100 leaves the scrim at 0.75. The inner `Math.max` avoids a
  // division by zero before the first layout; the outer limit of 1 is for the way out, which is
  // longer than the card's height.
  const scrimOpacity = useDerivedValue(
    () => 1 - Math.min(dragOffset.get() / Math.max(sheetHeight.get(), 1), 1),
  );
  // Goes on the outer view, while the entering animation runs on the inner one, so that the two
  // don't write the same transform.
  const follow = useAnimatedStyle(() => ({ transform: [{ translateY: dragOffset.get() }] }));

  return (
    <OverlayWindow
      label={accessibilityLabel}
      isMenu
      isFading
      isShown={!isClosed}
      onBack={slideOutAndClose}
    >
      <View style={styles.window}>
        <OverlayScrim color={palette.scrim} opacity={scrimOpacity} onPress={slideOutAndClose} />
        <GestureDetector gesture={drag}>
          <Animated.View style={[styles.frame, { marginBottom: bottomGap }, follow]}>
            <Animated.View
              entering={SlideInDown.duration(SHEET_ENTER_MS)}
              aria-label={accessibilityLabel}
              onLayout={({ nativeEvent }) => sheetHeight.set(nativeEvent.layout.height)}
              style={[
                styles.card,
                { boxShadow: MODE_COLORS[palette.mode].sheetShadow },
                blurTarget ? styles.frosted : { backgroundColor: palette.overlaySurface },
              ]}
            >
              {blurTarget ? <FrostedGlass target={blurTarget} /> : null}
              <View style={styles.grabberZone}>
                <View style={[styles.grabber, { backgroundColor: palette.outline }]} />
              </View>
              <GestureDetector gesture={contentScroll}>
                <ScrollView
                  bounces={false}
                  overScrollMode="never"
                  onScroll={({ nativeEvent }) => trackContentScroll(nativeEvent.contentOffset.y)}
                  scrollEventThrottle={16}
                  style={styles.scroller}
                  contentContainerStyle={[styles.content, contentPan(isAtTop)]}
                >
                  {children}
                </ScrollView>
              </GestureDetector>
            </Animated.View>
          </Animated.View>
        </GestureDetector>
      </View>
    </OverlayWindow>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end' },
  frame: { maxHeight: '88%', marginHorizontal: MARGIN },
  card: { flexShrink: 1, borderRadius: RADIUS.lg },
  frosted: { overflow: 'hidden' },
  grabberZone: { alignItems: 'center', paddingTop: 10, paddingBottom: 14 },
  grabber: { width: 36, height: 4, borderRadius: 2 },
  scroller: { flexGrow: 0 },
  content: { gap: 18, paddingHorizontal: SPACE.lg, paddingBottom: 18 },
});
