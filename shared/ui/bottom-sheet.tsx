/*
 * Shows a sheet that rises from the bottom of an overlay window, with an optional title, a
 * scrolling part and a fixed footer. The transition passed in drives both the slide and the scrim,
 * and a press on the scrim or a back action goes to the same `dismiss`. If a blur target is found
 * above, the sheet gets frosted glass, a handle and a deeper scrim; otherwise it is a plain
 * surface. The keyboard pushes the sheet up through padding.
 */
import type { ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
} from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SCREEN_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { useBlurTarget } from '@/shared/ui/blur-target';
import { FrostedGlass } from '@/shared/ui/frosted-glass';
import { OverlayScrim } from '@/shared/ui/overlay-scrim';
import { OverlayWindow } from '@/shared/ui/overlay-window';
import { SheetHandle } from '@/shared/ui/sheet-handle';
import type { OverlayTransition } from '@/shared/ui/use-overlay-transition';

const SHEET_PADDING = SPACE.md;

/** Side padding of the rows of a sheet, so that their texts line up with its title. */
export const SHEET_CONTENT_INSET = SCREEN_GUTTER - SHEET_PADDING;

/** A title may be the name of something, as long as the server allows; the content needs the room. */
const TITLE_LINES = 3;

/**
 * Distance left below the visible part at which the end counts as near, so that the owner can act
 * before the user gets there.
 */
const SCROLL_END_DISTANCE = 240;
/**
 * Passed as the scroll throttle: while scrolling, reports come at most about every 100 ms.
 */
const SCROLL_REPORT_MS = 100;

type BottomSheetProps = {
  transition: OverlayTransition;
  title?: string;
  /** Drawn only together with a title. */
  subtitle?: string;
  /**
   * Drawn by the default scroller. A custom `renderScroller` replaces that one, so it has to
   * supply the rows itself.
   */
  children?: ReactNode;
  /** Stays in place under the scrolling content. */
  footer?: ReactNode;
  /** Closes when another screen opens; other sheets wait behind it. */
  isMenu?: boolean;
  /** Called at every scroll report near the end: the owner guards against repeats. */
  onScrollToEnd?: () => void;
  /** Draws the scrolling part by itself: a list of which only the visible rows exist. */
  renderScroller?: (props: ScrollViewProps) => ReactNode;
};

export function BottomSheet({
  transition,
  title,
  subtitle,
  children,
  footer,
  isMenu,
  onScrollToEnd,
  renderScroller = (props) => <ScrollView {...props}>{children}</ScrollView>,
}: BottomSheetProps) {
  const palette = usePalette();
  const blurTarget = useBlurTarget();
  const { bottom } = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  const { progress, dismiss, isShown } = transition;

  // Zero means not measured yet; `onLayout` stores the real height and updates it when the content
  // changes.
  const sheetHeight = useSharedValue(0);
  // Progress 0 puts the sheet one full travel below its place, 1 puts it in place: at 0.25 a sheet
  // 400 high sits 300 lower. Until the height is known, the window height is used, which is enough
  // to keep the sheet out of sight.
  const rise = useAnimatedStyle(() => {
    const travel = sheetHeight.get() > 0 ? sheetHeight.get() : windowHeight;
    return { transform: [{ translateY: (1 - progress.get()) * travel }] };
  });

  const reportScrollEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentSize, layoutMeasurement, contentOffset } = nativeEvent;
    // What is left below the viewport: content 2000, viewport 600 and offset 1200 leave 200, which
    // is under 240 and calls the owner. Content that barely scrolls is near the end at its first
    // report.
    const remaining = contentSize.height - layoutMeasurement.height - contentOffset.y;
    if (remaining < SCROLL_END_DISTANCE) onScrollToEnd?.();
  };

  // The scroller gets its settings as props, so a custom list must pass them on to keep the
  // clipping, the taps with an open keyboard and the end reports. `onScroll` is left undefined if
  // nobody listens for the end. In the style list `rise` comes last, over the layout styles.
  return (
    <OverlayWindow label={title} isMenu={isMenu} isShown={isShown} onBack={dismiss}>
      <KeyboardAvoidingView behavior="padding" style={styles.window}>
        <OverlayScrim
          color={blurTarget ? palette.deepScrim : palette.scrim}
          opacity={progress}
          onPress={dismiss}
        />
        <Animated.View
          onLayout={({ nativeEvent }) => sheetHeight.set(nativeEvent.layout.height)}
          style={[
            styles.sheet,
            blurTarget
              ? styles.frostedSheet
              : [styles.plainSheet, { backgroundColor: palette.overlaySurface }],
            { paddingBottom: bottom + SPACE.lg },
            rise,
          ]}
        >
          {blurTarget ? (
            <>
              <FrostedGlass target={blurTarget} />
              <SheetHandle />
            </>
          ) : null}
          {title ? (
            <View style={[styles.header, subtitle ? styles.headerWithSubtitle : null]}>
              <AppText
                role="heading"
                variant={blurTarget ? 'dialogTitle' : 'modalTitle'}
                numberOfLines={TITLE_LINES}
              >
                {title}
              </AppText>
              {subtitle ? (
                <AppText variant="callout" tone="tertiary">
                  {subtitle}
                </AppText>
              ) : null}
            </View>
          ) : null}
          {renderScroller({
            bounces: false,
            overScrollMode: 'never',
            keyboardShouldPersistTaps: 'handled',
            style: styles.scroller,
            contentContainerStyle: styles.content,
            onScroll: onScrollToEnd && reportScrollEnd,
            scrollEventThrottle: SCROLL_REPORT_MS,
          })}
          {footer ? <View style={styles.footer}>{footer}</View> : null}
        </Animated.View>
      </KeyboardAvoidingView>
    </OverlayWindow>
  );
}

/**
 * The scroller does not grow, so a short sheet is as high as its content; a long one stops at 80%
 * and scrolls, with the footer still in view.
 */
const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end' },
  sheet: { maxHeight: '80%', paddingHorizontal: SHEET_PADDING },
  plainSheet: {
    paddingTop: SPACE.xl,
    borderTopLeftRadius: RADIUS.lg,
    borderTopRightRadius: RADIUS.lg,
  },
  frostedSheet: {
    paddingTop: SPACE.xxl,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    overflow: 'hidden',
  },
  header: { gap: SPACE.xs, paddingHorizontal: SHEET_CONTENT_INSET, marginBottom: SPACE.md },
  headerWithSubtitle: { marginBottom: SPACE.lg },
  scroller: { flexGrow: 0 },
  content: { paddingBottom: SPACE.sm },
  footer: { paddingTop: SPACE.lg, paddingHorizontal: SHEET_CONTENT_INSET },
});
