import type { GestureResponderEvent, HostInstance, ViewProps } from 'react-native';

import { admitPress, endPress, forgetPress } from '@/shared/lib/stray-press';

/** What React keeps of a view; there is no public way from a touched view to its props. */
type ViewRecord = { __internalInstanceHandle?: { memoizedProps?: { onClick?: unknown } | null } };

/** A touch names the innermost view: a label, an icon. What takes presses also takes clicks. */
function findControl(target: unknown): HostInstance | null {
  let view = target as HostInstance | null;
  while (view) {
    const record = (view as unknown as ViewRecord).__internalInstanceHandle;
    if (record?.memoizedProps?.onClick) return view;
    view = view.parentElement as HostInstance | null;
  }
  return null;
}

function isStray({ target, nativeEvent }: GestureResponderEvent): boolean {
  const control = findControl(target);
  const { pageX: x, pageY: y, timestamp: time } = nativeEvent;
  return control !== null && !admitPress({ control, x, y, time });
}

/**
 * Props of the app's outermost view, which sees every touch first, those of overlays included. It
 * takes the stray ones for itself; scrolling goes on, since native views don't ask here.
 */
export const pressGuard: ViewProps = {
  onStartShouldSetResponderCapture: isStray,
  onTouchEnd: ({ nativeEvent }) => endPress(nativeEvent.timestamp),
  onTouchCancel: forgetPress,
};
