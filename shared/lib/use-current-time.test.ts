/*
 * Checks the hook with a fake clock that starts at 0, and plays the system by calling the captured
 * app state listener by hand.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { useCurrentTime } from '@/shared/lib/use-current-time';

it('the clock stands still in the background and is right at once on return', async () => {
  jest.useFakeTimers({ now: 0 });
  let changeAppState = (_: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = listener as typeof changeAppState;
    return { remove: jest.fn() };
  });
  // Set before the hook mounts, because its effect reads this state to decide whether to start the
  // interval.
  AppState.currentState = 'active';
  const { result } = await renderHook(() => useCurrentTime(1000));
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

  await pass(1000);
  expect(result.current.getTime()).toBe(1000);
  await act(() => changeAppState('background'));
  await pass(5500);
  expect(result.current.getTime()).toBe(1000);
  await act(() => changeAppState('active'));
  expect(result.current.getTime()).toBe(6500);
  await pass(1000);
  // The interval starts anew on return, so the next tick comes at 6500 + 1000.
  expect(result.current.getTime()).toBe(7500);
});
