import {
  useEffect,
  useEffectEvent,
  useRef,
  type ComponentProps,
  type KeyboardEvent,
  type MouseEvent,
} from 'react';
import type { GestureResponderEvent, Insets, PressableStateCallbackType } from 'react-native';
import BrowserPressable from 'react-native-web/dist/exports/Pressable/index';
import View from 'react-native-web/dist/exports/View/index';

import { admitPress } from '@/shared/lib/stray-press';

type PressableProps = ComponentProps<typeof BrowserPressable>;

/** Roles whose controls answer to the space bar, beside buttons, which do already. */
const SPACE_ROLES = ['checkbox', 'menuitemcheckbox', 'option', 'radio', 'switch', 'tab'];

const getSlop = (hitSlop: PressableProps['hitSlop']): Insets | null =>
  typeof hitSlop === 'number'
    ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop }
    : (hitSlop ?? null);

/** How far a control may move during a press, in pixels. */
const DRAG_SLOP = 8;

/** Whether a click may reach its control. The keyboard's and a program's have no place to stray from. */
function admitClick({ currentTarget: control, nativeEvent }: GestureResponderEvent): boolean {
  const {
    detail,
    clientX: x,
    clientY: y,
    timeStamp: time,
  } = nativeEvent as unknown as globalThis.MouseEvent;
  const isTick = (control as unknown as Element).role === 'checkbox';
  return !detail || admitPress({ control, x, y, time, isTick });
}

/** What a long press has opened lies under the finger: lifting it is no press of its own. */
function ignoreRelease(pressed: Element): void {
  const wait = new AbortController();
  const options = { capture: true, signal: wait.signal };
  const note = ({ clientX: x, clientY: y, timeStamp: time }: PointerEvent) => {
    wait.abort();
    const isStillThere = pressed.contains(document.elementFromPoint(x, y));
    admitPress({ control: isStillThere ? pressed : ignoreRelease, x, y, time });
  };
  document.addEventListener('pointerup', note, options);
  document.addEventListener('pointercancel', () => wait.abort(), options);
}

/**
 * The browser's `Pressable` as it works on the phone: it takes touches beyond its edges (`hitSlop`),
 * a press neither focuses it nor takes the focus from a text field, and a drag isn't a press.
 */
export default function Pressable({
  hitSlop,
  focusable,
  onFocus,
  onPress,
  onLongPress,
  style,
  children,
  ...props
}: PressableProps) {
  const slop = getSlop(hitSlop);
  const pressedPlace = useRef<DOMRect>(null);

  // A browser takes the focus from a control that becomes disabled, and doesn't say so.
  const loseFocus = useEffectEvent(() => props.onBlur?.(null as never));
  useEffect(() => {
    if (props.disabled) loseFocus();
  }, [props.disabled]);

  const press = (event: GestureResponderEvent) => {
    const from = pressedPlace.current;
    pressedPlace.current = null;
    const to = (event.currentTarget as unknown as HTMLElement).getBoundingClientRect();
    const hasMoved = from && Math.hypot(to.x - from.x, to.y - from.y) > DRAG_SLOP;
    if (!hasMoved && admitClick(event)) onPress?.(event);
  };

  const browserHandlers: object = {
    onMouseDown: (event: MouseEvent<HTMLElement>) => {
      pressedPlace.current = event.currentTarget.getBoundingClientRect();
      const target = event.target as HTMLElement;
      if (!target.closest('input, textarea, [contenteditable]')) event.preventDefault();
    },
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      const { currentTarget, key } = event;
      if (event.target !== currentTarget || event.repeat || props.disabled) return;
      const role = currentTarget.getAttribute('role') ?? '';
      const isPress =
        (key === ' ' && SPACE_ROLES.includes(role)) ||
        (key === 'Enter' && role === 'link' && !currentTarget.hasAttribute('href'));
      if (!isPress) return;
      event.preventDefault();
      onPress?.(event as unknown as GestureResponderEvent);
    },
  };

  return (
    <BrowserPressable
      {...props}
      {...browserHandlers}
      tabIndex={focusable === false ? -1 : props.tabIndex}
      onPress={press}
      onLongPress={
        onLongPress &&
        ((event) => {
          ignoreRelease(event.currentTarget as unknown as Element);
          onLongPress(event);
        })
      }
      onFocus={(event) => {
        const target = event.currentTarget as unknown as HTMLElement;
        if (target.matches(':focus-visible')) onFocus?.(event);
      }}
      style={(state) => [
        // What follows its own focus draws its own ring. The browser's lies inside the edge, where
        // no card around the control cuts it off.
        onFocus ? { outlineStyle: 'none' as never } : { outlineOffset: -3 },
        typeof style === 'function' ? style(state) : style,
      ]}
    >
      {(state: PressableStateCallbackType) => (
        <>
          {slop && (
            <View
              style={{
                position: 'absolute',
                top: -(slop.top ?? 0),
                right: -(slop.right ?? 0),
                bottom: -(slop.bottom ?? 0),
                left: -(slop.left ?? 0),
              }}
            />
          )}
          {typeof children === 'function' ? children(state) : children}
        </>
      )}
    </BrowserPressable>
  );
}
