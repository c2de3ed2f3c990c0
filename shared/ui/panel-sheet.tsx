/*
 * Slides a panel up from the bottom edge, with one shared number, the transition's progress, as
 * its position: 1 is fully open, 0 is lowered by its whole height. The scrim takes the same number
 * as its opacity, so both move together under the finger. Scrim, close button, back and a long or
 * fast drag all end in the transition's dismiss. Apart from that, a scrollable child reports its
 * offset through a context, and this shows or hides the line under the header.
 */
import { type ComponentProps, createContext, type ReactNode, use, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  useWindowDimensions,
  View,
} from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { formatCompactCount } from '@/shared/lib/format-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_REVEAL_MS, OVERLAY_EXIT_MS } from '@/shared/theme/motion';
import { ICON, PAGE_GUTTER, RADIUS, SPACE, TOUCH_TARGET } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { useBlurTarget } from '@/shared/ui/blur-target';
import { ContentBackground } from '@/shared/ui/content-background';
import { FrostedGlass } from '@/shared/ui/frosted-glass';
import { IconButton } from '@/shared/ui/icon-button';
import { CloseIcon } from '@/shared/ui/icons/close-icon';
import { OverlayScrim } from '@/shared/ui/overlay-scrim';
import { OverlayWindow } from '@/shared/ui/overlay-window';
import { SheetHandle } from '@/shared/ui/sheet-handle';
import type { OverlayTransition } from '@/shared/ui/use-overlay-transition';

/** The side inset of content inside a panel. */
export const PANEL_GUTTER = PAGE_GUTTER;
const HEIGHT_SHARE = 0.8;
const HEADER_HEIGHT = 60;
/** The icon of the close button, not its touch area, ends where the content does. */
const HEADER_INSET = PANEL_GUTTER - (TOUCH_TARGET - ICON.size) / 2;
/**
 * Points of vertical travel before the pan takes over, so that a tap on the close button inside
 * the header stays a tap.
 */
const DRAG_START = 6;
/**
 * A share of the panel's height, not of the window's.
 */
const CLOSE_DISTANCE_SHARE = 0.25;
/** In points per second. */
const CLOSE_VELOCITY = 900;

type PanelScroll = {
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  scrollEventThrottle: number;
};

/**
 * Outside a panel the value is undefined, and spreading it adds no props, so the same scroll view
 * works there too.
 */
const PanelScrollContext = createContext<PanelScroll | undefined>(undefined);

/** What the list or scroll view inside a panel takes, so that the header parts from it once it scrolls. */
export const usePanelScroll = (): PanelScroll | undefined => use(PanelScrollContext);

/**
 * The caller's props come last: an onScroll passed here replaces the panel's, and the header's
 * line then no longer follows the scrolling.
 */
export const PanelScrollView = (props: ComponentProps<typeof ScrollView>) => (
  <ScrollView {...usePanelScroll()} {...props} />
);

type PanelSheetProps = {
  title: string;
  /**
   * Zero, like leaving it out, shows no number beside the title.
   */
  count?: number;
  transition: OverlayTransition;
  children: ReactNode;
};

/** A panel over most of the screen, for a list and a field to write in. Its header drags it away. */
export function PanelSheet({ title, count = 0, transition, children }: PanelSheetProps) {
  const styles = useThemedStyles();
  const blurTarget = useBlurTarget();
  const { height: windowHeight } = useWindowDimensions();
  const { progress, dismiss, isShown } = transition;
  // A window 800 points high gives a panel of 640. The drag and the slide both divide or multiply
  // by this height, so the panel moves exactly as far as the finger.
  const height = Math.round(windowHeight * HEIGHT_SHARE);
  const [isScrolled, setIsScrolled] = useState(false);

  // Sits on the header alone, which leaves vertical drags in the content to its own scrolling.
  // Pulling down 160 of 640 points sets progress to 0.75; pulling up counts as 0, so the panel
  // never rises above its open place.
  const drag = Gesture.Pan()
    .activeOffsetY([-DRAG_START, DRAG_START])
    .onUpdate(({ translationY }) => progress.set(1 - Math.max(0, translationY) / height))
    .onEnd(({ translationY, velocityY }) => {
      // Either condition is enough. At a height of 640 the pull must exceed 160 points, while a
      // short flick closes by its speed alone. Upward speed is negative and can't close.
      if (translationY > CLOSE_DISTANCE_SHARE * height || velocityY > CLOSE_VELOCITY) {
        // Gesture callbacks run on the UI thread, so dismiss has to be handed over to the React
        // Native thread.
        scheduleOnRN(dismiss);
      } else {
        // A pull that was too short and slow glides back to fully open from wherever it was let
        // go.
        progress.set(withTiming(1, { duration: OVERLAY_EXIT_MS }));
      }
    });

  const rise = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.get()) * height }],
  }));
  // Runs again when isScrolled changes and fades from the current opacity, so a quick scroll there
  // and back doesn't make the line jump.
  const separatorOpacity = useDerivedValue(() =>
    withTiming(isScrolled ? 1 : 0, { duration: CONTENT_REVEAL_MS }),
  );
  const part = useAnimatedStyle(() => ({ opacity: separatorOpacity.get() }));

  const scroll: PanelScroll = {
    // Only a flag is kept, so further events on the same side of zero change no state. A bounce
    // past the top gives a negative offset and counts as not scrolled.
    onScroll: ({ nativeEvent }) => setIsScrolled(nativeEvent.contentOffset.y > 0),
    scrollEventThrottle: 16,
  };

  return (
    <OverlayWindow isShown={isShown} onBack={dismiss}>
      <View style={styles.window}>
        <OverlayScrim color={styles.scrim.color} opacity={progress} onPress={dismiss} />
        <Animated.View role="dialog" aria-label={title} style={[styles.panel, { height }, rise]}>
          {blurTarget ? <FrostedGlass target={blurTarget} /> : <ContentBackground />}
          <GestureDetector gesture={drag}>
            <View style={styles.header}>
              <SheetHandle />
              <View style={styles.row}>
                <View style={styles.title}>
                  <AppText role="heading" variant="sectionTitle" numberOfLines={1}>
                    {title}
                  </AppText>
                  {count > 0 ? (
                    <AppText variant="contentStat" style={styles.count}>
                      {formatCompactCount(count)}
                    </AppText>
                  ) : null}
                </View>
                <IconButton
                  icon={CloseIcon}
                  tone="secondary"
                  accessibilityLabel="Закрыть"
                  onPress={dismiss}
                />
              </View>
              <Animated.View style={[styles.separator, part]} />
            </View>
          </GestureDetector>
          <View style={styles.content}>
            <PanelScrollContext value={scroll}>{children}</PanelScrollContext>
          </View>
        </Animated.View>
      </View>
    </OverlayWindow>
  );
}

/**
 * The panel clips its background and content to the rounded corners. The title's left padding adds
 * back what the header's smaller inset took, so it begins at PANEL_GUTTER. The separator is
 * positioned absolutely and takes no height from the row.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  window: { flex: 1, justifyContent: 'flex-end' },
  scrim: { color: palette.scrim },
  panel: {
    borderTopLeftRadius: RADIUS.xl,
    borderTopRightRadius: RADIUS.xl,
    overflow: 'hidden',
    backgroundColor: palette.canvas,
  },
  header: {
    justifyContent: 'center',
    height: HEADER_HEIGHT,
    paddingHorizontal: HEADER_INSET,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: SPACE.sm,
    paddingLeft: PANEL_GUTTER - HEADER_INSET,
  },
  count: { color: palette.contentMuted },
  separator: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 1,
    backgroundColor: palette.contentSeparator,
  },
  content: { flex: 1, overflow: 'hidden' },
}));
