import type { GestureResponderEvent, HostInstance, ViewProps } from 'react-native';

import { admitPress, endPress, forgetPress } from '@/shared/lib/stray-press';

/**
 * The second half of a double tap comes sooner. Short, since a swipe that begins meanwhile is lost:
 * whoever takes a touch in React takes its movements from all native views inside, lists as well.
 */
const DOUBLE_TAP_MS = 300;

/** What React keeps of a view; there is no public way from a touched view to its props. */
type ViewRecord = {
  __internalInstanceHandle?: { memoizedProps?: { onClick?: unknown; role?: unknown } | null };
};

const getProps = (view: HostInstance | null) =>
  (view as unknown as ViewRecord | null)?.__internalInstanceHandle?.memoizedProps;

/** A touch names the innermost view: a label, an icon. What takes presses also takes clicks. */
function findControl(target: unknown): HostInstance | null {
  let view = target as HostInstance | null;
  while (view) {
    if (getProps(view)?.onClick) return view;
    view = view.parentElement as HostInstance | null;
  }
  return null;
}

function isStray({ target, nativeEvent }: GestureResponderEvent): boolean {
  const control = findControl(target);
  const { pageX: x, pageY: y, timestamp: time } = nativeEvent;
  const isTick = getProps(control)?.role === 'checkbox';
  return control !== null && !admitPress({ control, x, y, time, isTick }, DOUBLE_TAP_MS);
}

/**
 * Props of the app's outermost view, which sees every touch first, those of overlays included, and
 * takes the stray ones for itself.
 */
export const pressGuard: ViewProps = {
  onStartShouldSetResponderCapture: isStray,
  onTouchEnd: ({ nativeEvent }) => endPress(nativeEvent.timestamp),
  onTouchCancel: forgetPress,
};
