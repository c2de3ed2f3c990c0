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

/** Tells when a finger begins to scroll a view and when that has come to rest. Yields the view's ref. */
export function useDragEvents({ ref, onScrollBeginDrag, onMomentumScrollEnd }: DragListeners) {
  const view = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => view.current!);
  const isHeard = Boolean(onScrollBeginDrag ?? onMomentumScrollEnd);

  const report = useEffectEvent((listener: keyof DragListeners, node: HTMLElement) => {
    const contentOffset = { x: node.scrollLeft, y: node.scrollTop };
    const event = { nativeEvent: { contentOffset } } as NativeSyntheticEvent<NativeScrollEvent>;
    if (listener === 'onScrollBeginDrag') onScrollBeginDrag?.(event);
    else onMomentumScrollEnd?.(event);
  });

  useEffect(() => {
    if (!isHeard) return undefined;
    const node = view.current?.getScrollableNode() as unknown as HTMLElement;
    const end = new AbortController();
    const listen = (name: string, listener: () => void) =>
      node.addEventListener(name, listener, { signal: end.signal, passive: true });

    let isTouched = false;
    let isDragged = false;
    listen('touchstart', () => (isTouched = true));
    listen('touchend', () => (isTouched = false));
    listen('touchcancel', () => (isTouched = false));
    listen('scroll', () => {
      if (isTouched && !isDragged) report('onScrollBeginDrag', node);
      isDragged ||= isTouched;
    });
    listen('scrollend', () => {
      isDragged = false;
      report('onMomentumScrollEnd', node);
    });
    return () => end.abort();
  }, [isHeard]);

  return view;
}
