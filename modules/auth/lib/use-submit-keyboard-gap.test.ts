/*
 * Feeds made-up layout and focus events to the hook and checks the gap it returns.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';

import { useSubmitKeyboardGap } from '@/modules/auth/lib/use-submit-keyboard-gap';

const layout = (y: number, height: number) =>
  ({ nativeEvent: { layout: { x: 0, y, width: 312, height } } }) as LayoutChangeEvent;

it('keeps the submit control in sight below the field that is being filled in', async () => {
  const { result } = await renderHook(() => useSubmitKeyboardGap(124));
  const { trackField, trackSubmit } = result.current;
  await act(() => {
    trackField('email').onLayout(layout(0, 52));
    trackField('password').onLayout(layout(64, 52));
    trackSubmit(layout(136, 52));
  });
  // Everything is measured but no field has focus, so the base gap stands.
  expect(result.current.keyboardGap).toBe(124);
  await act(() => trackField('email').onFocus());
  // The submit control ends at 136 + 52 = 188 and the email field at 52, which gives 136 plus a
  // margin of 24, or 160. The password field ends at 116, so its gap is 96.
  expect(result.current.keyboardGap).toBe(188 - 52 + 24);
  await act(() => trackField('password').onFocus());
  expect(result.current.keyboardGap).toBe(188 - 116 + 24);
});
