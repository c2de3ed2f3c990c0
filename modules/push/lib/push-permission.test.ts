/*
 * Runs the hook through the three permissions and checks that enable uses the system's request
 * only while it can still be shown, and the settings otherwise.
 */
import { act, renderHook } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { Linking } from 'react-native';

import { usePushPermission } from '@/modules/push/lib/push-permission';

const ask = jest.spyOn(Notifications, 'requestPermissionsAsync');
const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue(undefined);

it.each([
  ['granted', true, false],
  ['askable', false, true],
  ['blocked', false, false],
])('what is %s is changed where the system allows it', async (permission, granted, canAskAgain) => {
  const status = { granted, canAskAgain } as Notifications.NotificationPermissionsStatus;
  jest.spyOn(Notifications, 'getPermissionsAsync').mockResolvedValue(status);
  // The request is answered with a final refusal, so "askable" has to turn into "blocked"
  // afterwards.
  ask.mockReset().mockResolvedValue({ ...status, canAskAgain: false });
  openSettings.mockClear();
  const { result } = await renderHook(usePushPermission);
  expect(result.current.permission).toBe(permission);

  await act(() => result.current.enable());
  expect(ask).toHaveBeenCalledTimes(canAskAgain ? 1 : 0);
  expect(openSettings).toHaveBeenCalledTimes(canAskAgain ? 0 : 1);
  // Opening the settings changes nothing by itself, so the granted and blocked cases keep the
  // permission they started with.
  expect(result.current.permission).toBe(granted ? 'granted' : 'blocked');
});
