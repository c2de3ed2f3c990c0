import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import * as SecureStore from 'expo-secure-store';
import { DeviceEventEmitter } from 'react-native';

import { usePlayerStore } from '@/modules/player/lib/use-player-store';
import { queryClient } from '@/shared/api/query-client';

jest.mock('react-native-worklets', () =>
  jest.requireActual('react-native-worklets/lib/module/mock'),
);
jest.mock('expo-splash-screen', () => ({
  setOptions: () => {},
  preventAutoHideAsync: async () => {},
  hideAsync: async () => {},
}));
jest.mock('expo-audio', () => ({}));
jest.mock('expo-video', () => ({ VideoView: () => null }));
jest.mock('expo-network', () => ({
  addNetworkStateListener: () => ({ remove: () => {} }),
  getNetworkStateAsync: async () => ({ isConnected: true }),
}));
Object.assign(jest.requireMock('react-native-reanimated'), {
  useReducedMotion: () => true,
  makeMutable: <Value,>(value: Value) => ({ get: () => value }),
});

const onLink = jest.spyOn(jest.requireMock('expo-linking'), 'addEventListener');

const track = {
  id: 't1',
  title: 'Трек',
  artist: 'Артист',
  releaseId: 'r1',
  releaseName: null,
  artworkUrl: null,
  audioUrl: 'https://x/t1',
  durationSeconds: 100,
};

/** No server answers: the tabs stand without it. */
jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));

// The test loads the whole app.
jest.setTimeout(60000);

afterAll(() => queryClient.clear());

const settle = () => act(async () => jest.advanceTimersByTime(300));

const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

const openTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

it('the Android app restores a session, walks its tabs and opens links inside them', async () => {
  await SecureStore.setItemAsync('session.refresh-token', 'token');
  const router = await renderRouter('./routes');
  await settle();
  expect(router.getPathname()).toBe('/home');

  for (const [name, path] of [
    ['Релизы', '/releases'],
    ['Сообщения', '/messenger'],
    ['Статистика', '/analytics'],
  ] as const) {
    await openTab(name);
    expect(router.getPathname()).toBe(path);
    expect(screen.getByRole('tab', { name })).toBeSelected();
  }

  const [, receiveLink] = onLink.mock.lastCall as [string, (link: { url: string }) => void];
  receiveLink({ url: 'vuduvu://nowhere' });
  await settle();
  expect(router.getPathname()).toBe('/analytics');
  receiveLink({ url: 'vuduvu://news/42' });
  await settle();
  expect(router.getSegments()).toEqual(['(app)', '(tabs)', '(analytics)', 'news', '[newsId]']);

  await pressBack();
  expect(router.getPathname()).toBe('/analytics');
  await pressBack();
  expect(router.getPathname()).toBe('/home');

  await act(() =>
    usePlayerStore.getState().replaceQueue({ tracks: [track], title: null, startIndex: 0 }),
  );
  // Outside of tests gestures refuse to work without their root.
  jest.replaceProperty(process, 'env', { ...process.env, NODE_ENV: 'development' });
  await fireEvent.press(screen.getByRole('button', { name: 'Трек, Артист' }));
  await settle();
  expect(router.getPathname()).toBe('/player');
});
