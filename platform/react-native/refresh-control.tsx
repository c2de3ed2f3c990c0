/*
 * Draws a disc that follows a finger pulling down on the scrolled content, and asks for a refresh
 * once it has come far enough. The touch listeners are attached once to the frame and keep the
 * gesture in two local variables; effect events give them the current props. The disc is moved by
 * writing to its DOM style, so following the finger renders nothing anew. Between gestures,
 * `refreshing` decides where it rests.
 */
import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import type { RefreshControlProps, ViewInstance, ViewStyle } from 'react-native';
import ActivityIndicator from 'react-native-web/dist/exports/ActivityIndicator/index';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index';
import View from 'react-native-web/dist/exports/View/index';

const DISC_SIZE = 40;
/** Where the disc stands while refreshing; a pull that brings it there refreshes. */
const REST = 64;
/** The share of the finger's way that the disc follows. */
const PULL_SHARE = 0.5;
/** How far a finger must go before it shows whether it pulls or swipes. */
const DIRECTION_SLOP = 8;

/** The browser's pull to refresh. A `ScrollView` wraps itself into its `refreshControl`. */
export default function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  colors,
  progressBackgroundColor,
  progressViewOffset = 0,
  style,
  children,
}: RefreshControlProps & { children?: ReactNode }) {
  const frame = useRef<ViewInstance>(null);
  const disc = useRef<ViewInstance>(null);

  // With no offset, a distance of 64 gives `translateY(24px)` at full opacity, and 32 gives `-8px`
  // at half. Zero leaves out `progressViewOffset`, so that the disc goes wholly above the frame,
  // which clips it.
  const moveDisc = (distance: number, isFollowing: boolean) => {
    const { style: look } = disc.current as unknown as HTMLElement;
    // A transition during the pull would let the disc lag behind the finger.
    look.transition = isFollowing ? 'none' : 'transform 200ms, opacity 200ms';
    look.transform = `translateY(${distance === 0 ? -DISC_SIZE : progressViewOffset + distance - DISC_SIZE}px)`;
    look.opacity = String(Math.min(distance / REST, 1));
  };

  const canPull = useEffectEvent(() => enabled && !refreshing);
  const follow = useEffectEvent((distance: number) => moveDisc(distance, true));
  const release = useEffectEvent((distance: number) => {
    const isFar = distance >= REST;
    moveDisc(isFar || refreshing ? REST : 0, false);
    if (isFar) onRefresh?.();
  });
  const rest = useEffectEvent(() => moveDisc(refreshing ? REST : 0, false));

  useEffect(() => rest(), [refreshing]);

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    let start: Touch | undefined;
    let distance = 0;

    const onTouchStart = ({ touches }: TouchEvent) => {
      // The children come before the disc, so the first element is the scroll view. Elastic
      // scrolling can make `scrollTop` negative.
      const isAtTop = (element.firstElementChild?.scrollTop ?? 0) <= 0;
      start = isAtTop && touches.length === 1 && canPull() ? touches[0] : undefined;
      distance = 0;
    };
    const onTouchMove = ({ touches }: TouchEvent) => {
      const touch = touches[0];
      if (!start || !touch) return;
      const across = Math.abs(touch.clientX - start.clientX);
      const down = touch.clientY - start.clientY;
      // `down` keeps its sign, so an upward swipe gives up the pull too. Once the disc has moved,
      // going sideways no longer does.
      if (distance === 0 && Math.max(across, Math.abs(down)) > DIRECTION_SLOP && across > down) {
        start = undefined;
        return;
      }
      // The slop is taken off so that the disc doesn't jump: 20 pixels down give 6, and 136 give
      // 64, enough to refresh.
      distance = Math.max(0, down - DIRECTION_SLOP) * PULL_SHARE;
      follow(distance);
    };
    const onTouchEnd = () => {
      if (start && distance > 0) release(distance);
      start = undefined;
    };

    // Passive, as neither handler calls `preventDefault`: the browser needn't wait for them before
    // it scrolls.
    element.addEventListener('touchstart', onTouchStart, { passive: true });
    element.addEventListener('touchmove', onTouchMove, { passive: true });
    element.addEventListener('touchend', onTouchEnd);
    element.addEventListener('touchcancel', onTouchEnd);
    return () => {
      element.removeEventListener('touchstart', onTouchStart);
      element.removeEventListener('touchmove', onTouchMove);
      element.removeEventListener('touchend', onTouchEnd);
      element.removeEventListener('touchcancel', onTouchEnd);
    };
  }, []);

  // `styles.frame` comes last, so that a given style can't undo the clipping that hides the disc.
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {children}
      <View ref={disc} style={[styles.disc, { backgroundColor: progressBackgroundColor }]}>
        <ActivityIndicator
          animating={refreshing}
          hidesWhenStopped={false}
          color={colors?.[0]}
          aria-hidden={!refreshing}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  disc: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: DISC_SIZE,
    height: DISC_SIZE,
    borderRadius: DISC_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0,
    boxShadow: '0px 2px 6px rgba(0, 0, 0, 0.3)',
    pointerEvents: 'none',
  } as ViewStyle,
});
