/*
 * Checks on a mocked `ToastAndroid` that, while one toast is shown, a newer text replaces the
 * waiting one.
 */
import { ToastAndroid } from 'react-native';

import { showShortToast } from '@/shared/lib/short-toast';

jest.mock('react-native', () => ({ ToastAndroid: { show: jest.fn(), SHORT: 0 } }));

it('follows a shown toast by the newest one only', () => {
  jest.useFakeTimers();
  const listShown = () => jest.mocked(ToastAndroid.show).mock.calls.map(([text]) => text);

  for (const text of ['Отказ', 'Ещё отказ', 'Готово']) showShortToast(text);
  expect(listShown()).toEqual(['Отказ']);
  // The first timer shows the waiting text, the second finds none and so lets a later toast appear
  // at once.
  jest.runAllTimers();
  expect(listShown()).toEqual(['Отказ', 'Готово']);
  showShortToast('Позже');
  expect(listShown()).toEqual(['Отказ', 'Готово', 'Позже']);
});
