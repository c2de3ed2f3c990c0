import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';

import { useSubmitKeyboardGap } from './use-submit-keyboard-gap';

const layout = (y: number, height: number) =>
  ({ nativeEvent: { layout: { x: 0, y, width: 312, height } } }) as LayoutChangeEvent;

it('keeps the submit control in sight below the field that is being filled in', () => {
  const { result } = renderHook(() => useSubmitKeyboardGap(124));
  const { trackField, trackSubmit } = result.current;
  act(() => {
    trackField('email').onLayout(layout(0, 52));
    trackField('password').onLayout(layout(64, 52));
    trackSubmit(layout(136, 52));
  });
  expect(result.current.keyboardGap).toBe(124);
  act(() => trackField('email').onFocus());
  expect(result.current.keyboardGap).toBe(188 - 52 + 24);
  act(() => trackField('password').onFocus());
  expect(result.current.keyboardGap).toBe(188 - 116 + 24);
});
