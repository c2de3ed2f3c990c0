/*
 * Turns a browser element's touch and scroll events into the drag callbacks of a native scroll
 * view. The touch events only keep note of whether a finger is down; the first scroll under it
 * reports a drag, and `scrollend` reports that the view rests.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';
import type {
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollViewInstance,
  ScrollViewProps,
} from 'react-native';

type DragListeners = Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onMomentumScrollEnd'> & {
  ref?: Ref<ScrollViewInstance>;
};

const describeScroll = ({ scrollLeft: x, scrollTop: y }: HTMLElement) =>
  ({ nativeEvent: { contentOffset: { x, y } } }) as NativeSyntheticEvent<NativeScrollEvent>;

/** Tells when a finger begins to scroll a view, and when that has come to rest. Yields the view's ref. */
export function useDragEvents({ ref, onScrollBeginDrag, onMomentumScrollEnd }: DragListeners) {
  const view = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => view.current!);
  const isHeard = Boolean(onScrollBeginDrag ?? onMomentumScrollEnd);
  // Effect events call the latest callbacks, so new functions on a render don't attach the
  // listeners again.
  const reportDrag = useEffectEvent((node: HTMLElement) =>
    onScrollBeginDrag?.(describeScroll(node)),
  );
  const reportRest = useEffectEvent((node: HTMLElement) =>
    onMomentumScrollEnd?.(describeScroll(node)),
  );

  useEffect(() => {
    if (!isHeard) return undefined;
    const node = view.current?.getScrollableNode() as unknown as HTMLElement;
    const end = new AbortController();
    const listen = (event: string, listener: () => void) =>
      node.addEventListener(event, listener, { signal: end.signal, passive: true });

    let isTouched = false;
    let isDragged = false;
    listen('touchstart', () => (isTouched = true));
    listen('touchend', () => (isTouched = false));
    listen('touchcancel', () => (isTouched = false));
    listen('scroll', () => {
      // Scrolling by wheel or script, with no finger down, is no drag, and a drag is reported at
      // its first scroll event only.
      if (!isTouched || isDragged) return;
      isDragged = true;
      reportDrag(node);
    });
    listen('scrollend', () => {
      isDragged = false;
      reportRest(node);
    });
    // One abort removes all five listeners.
    return () => end.abort();
  }, [isHeard]);

  return view;
}
