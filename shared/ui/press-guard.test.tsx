/*
 * Renders a few controls and sends made-up taps straight to the handlers of the press guard, to
 * check which taps it claims for the outermost view. Each rendered element is wrapped in an object
 * with the two fields the guard climbs by, so a tap that names a text leads it to the control
 * around that text. The guard remembers earlier touches between calls, so the taps of a case run
 * in order and each case first clears what the previous one left.
 */
import { render, screen } from '@testing-library/react-native';
import { Pressable, Text, View, type GestureResponderEvent } from 'react-native';
import type { TestInstance } from 'test-renderer';

import { Checkbox } from '@/shared/ui/checkbox';
import { pressGuard } from '@/shared/ui/press-guard';

/** The view as a touch names it on the phone. */
type TouchedView = { __internalInstanceHandle: unknown; parentElement: TouchedView | null };

/**
 * Keeps one wrapper per element. Without it each tap would build new objects, and two taps on one
 * control would reach the guard as taps on two.
 */
const views = new Map<TestInstance, TouchedView>();

/**
 * Wraps the parents first, up to the root, where the null parent ends the climb.
 */
function asTouched(element: TestInstance): TouchedView {
  const known = views.get(element);
  if (known) return known;
  const view = {
    __internalInstanceHandle: element.unstable_fiber,
    parentElement: element.parent && asTouched(element.parent),
  };
  views.set(element, view);
  return view;
}

/**
 * Times are in milliseconds, and the finger lifts at the sum of at and held.
 */
type Tap = { on: string; at: number; x?: number; held?: number; isScroll?: boolean };

/** Taps views by their texts and tells which of them the app's outermost view kept for itself. */
function tap({ on, at, x = 100, held = 50, isScroll = false }: Tap): boolean {
  const touch = (time: number) =>
    ({
      target: asTouched(screen.getByText(on)),
      nativeEvent: { pageX: x, pageY: 200, timestamp: time },
    }) as unknown as GestureResponderEvent;
  // The start must be asked before the end is reported, as on the phone. A tap at 0 held for 900
  // ends at 900, so one at 1150 comes 250 after the release.
  const isKept = pressGuard.onStartShouldSetResponderCapture!(touch(at));
  (isScroll ? pressGuard.onTouchCancel : pressGuard.onTouchEnd)!(touch(at + held));
  return isKept;
}

/**
 * In the first case the third tap is released at 650. The fourth, at 950, comes 300 later, which
 * is no longer sooner than the guard's 300, so it passes.
 */
const CASES: [string, Tap[], boolean[]][] = [
  [
    'a quick tap on what has appeared, and the next one, but no swipe that begins later',
    [
      { on: 'Меню', at: 0 },
      { on: 'Удалить', at: 300 },
      { on: 'Удалить', at: 600 },
      { on: 'Удалить', at: 950 },
    ],
    [false, true, true, false],
  ],
  [
    'what a long press has opened',
    [
      { on: 'Меню', at: 0, held: 900 },
      { on: 'Удалить', at: 1150 },
    ],
    [false, true],
  ],
  [
    'nothing of repeated taps on one control',
    [
      { on: 'Меню', at: 0 },
      { on: 'значок', at: 200 },
      { on: 'Меню', at: 400 },
    ],
    [false, false, false],
  ],
  [
    'nothing beside the last tap, nor after a scroll',
    [
      { on: 'Меню', at: 0 },
      { on: 'Удалить', at: 200, x: 150 },
      { on: 'Меню', at: 400, isScroll: true },
      { on: 'Удалить', at: 600 },
    ],
    [false, false, false, false],
  ],
  [
    'nothing of quick taps on boxes that stand close together',
    [
      { on: 'Spotify', at: 0 },
      { on: 'Deezer', at: 200 },
    ],
    [false, false],
  ],
];

it.each(CASES)('the guard keeps %s', async (_, taps, kept) => {
  await render(
    <View>
      <Pressable onPress={() => {}}>
        <Text>Меню</Text>
        <Text>значок</Text>
      </Pressable>
      <Pressable onPress={() => {}}>
        <Text>Удалить</Text>
      </Pressable>
      <Checkbox isChecked onChange={() => {}}>
        <Text>Spotify</Text>
      </Checkbox>
      <Checkbox isChecked onChange={() => {}}>
        <Text>Deezer</Text>
      </Checkbox>
    </View>,
  );
  pressGuard.onTouchCancel!({} as never);
  expect(taps.map(tap)).toEqual(kept);
});
