/*
 * Runs the real route tree in a rendered router, with native modules replaced and the network
 * failing, and checks where links and the back button lead. A test sets the session, renders,
 * settles, then feeds links to the listener the app registered and reads the path. Session store,
 * query client and fetch mock are module-wide, so a test sets the state it depends on before it
 * renders.
 */
import { readdirSync } from 'node:fs';

import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import * as SecureStore from 'expo-secure-store';
import { type ReactNode, useState } from 'react';
import { DeviceEventEmitter, TextInput } from 'react-native';

import { finishLaunch } from '@/modules/launch/lib/launch-signals';
import { usePlayerStore } from '@/modules/player/lib/use-player-store';
import { startSession } from '@/modules/session/lib/session-life';
import { useSessionStore } from '@/modules/session/lib/use-session-store';
import { queryClient } from '@/shared/api/query-client';
import * as realtimeConnection from '@/shared/api/realtime-connection';
import { useAppearanceStore } from '@/shared/theme/appearance-store';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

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
// Assigning onto the mocked module changes it for the importers that read it later. Reduced motion
// is reported as on, and a mutable made here gives back its first value.
Object.assign(jest.requireMock('react-native-reanimated'), {
  useReducedMotion: () => true,
  makeMutable: <Value,>(value: Value) => ({ get: () => value }),
});

/**
 * The spy keeps the listener that the app passes in, which is how receiveLink later hands links to
 * it.
 */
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
const fetched = jest
  .spyOn(globalThis, 'fetch')
  .mockRejectedValue(new TypeError('Network request failed'));

// The test loads the whole app, which a busy machine compiles for a minute the first time.
jest.setTimeout(180000);

// Cached queries hold garbage-collection timers; clearing the cache drops them once the tests are
// done.
afterAll(() => queryClient.clear());

const signIn = () => startSession({ accessToken: 'token', refreshToken: 'token' });

/**
 * Moves the fake clock on by 300 ms and lets pending promises resolve inside act, so timers and
 * the renders they cause are done before the next check.
 */
const settle = () => act(async () => jest.advanceTimersByTime(300));

/**
 * React Native's BackHandler on Android listens for this event, so emitting it acts as the
 * hardware back button.
 */
const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

const receiveLink = async (url: string) => {
  // Takes the latest subscription, so the router must be rendered before a link is received;
  // without one there is no call to unpack.
  const [, receive] = onLink.mock.lastCall as [string, (link: { url: string }) => void];
  await act(async () => receive({ url }));
  await settle();
};

const openTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

it('the Android app restores a session, walks its tabs and opens links inside them', async () => {
  // The token has to be stored before the render: it is what the restored session starts from.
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

  // The statistics tab is the last one opened by the loop, so the news page must land in the
  // (analytics) group. That is why the first press of back shows /analytics and the second /home.
  await receiveLink('vuduvu://news/42');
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
  // The mini player's button is named by title and artist together, here "Трек, Артист".
  await fireEvent.press(screen.getByRole('button', { name: 'Трек, Артист' }));
  await settle();
  expect(router.getPathname()).toBe('/player');

  // The link arrives while the player is open, yet one press of back leads to /home: the player
  // must not remain underneath the studio page.
  await receiveLink('vuduvu://studio');
  await act(() => usePlayerStore.getState().clear());
  expect(router.getPathname()).toBe('/studio');
  await pressBack();
  await settle();
  expect(router.getPathname()).toBe('/home');
});

const Plain = ({ children }: { children: ReactNode }) => children;

const Dialog = ({ children }: { children: ReactNode }) => (
  <ConfirmDialog note="" title="" confirmLabel="Да" onConfirm={() => {}} onClose={() => {}}>
    {children}
  </ConfirmDialog>
);

/**
 * A component of its own, since the sheet needs a transition and that comes from a hook.
 */
function Sheet({ children }: { children: ReactNode }) {
  const transition = useOverlayTransition({ isVisible: true, onClose: () => {} });
  return <BottomSheet transition={transition}>{children}</BottomSheet>;
}

/**
 * Maps route names to their modules, the form in which renderRouter takes routes from memory. The
 * extension is cut off, so "(app)/(top)/links/[linkId]/edit.tsx" gets the key
 * "(app)/(top)/links/[linkId]/edit". The folder is read relative to the working directory, which
 * must be the project root.
 */
const loadRoutes = () =>
  Object.fromEntries(
    readdirSync('routes', { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.tsx?$/.test(file))
      .map((file) => [file.replace(/\.tsx?$/, ''), jest.requireActual(`@/routes/${file}`)]),
  );

/**
 * Expo Router's shared-route form: one folder serves the four tab groups named in the brackets.
 */
const TAB_SCREENS = '(app)/(tabs)/(home,releases,messenger,analytics)';

/**
 * Keeps the text in local state, which a remount would empty. Text that survives a link therefore
 * proves that the same screen stayed mounted underneath.
 */
function Draft({ Frame = Plain }) {
  const [text, setText] = useState('');
  return (
    <Frame>
      <TextInput aria-label="Черновик" value={text} onChangeText={setText} />
    </Frame>
  );
}

// A row holds the name, the route key to replace, the path that opens it and the frame around the
// draft. The key has to match a name from loadRoutes, or the real screen would still be there
// beside the draft.
describe.each([
  ['form', `${TAB_SCREENS}/promo/pitch/[releaseId]`, 'promo/pitch', Plain],
  ['dialog', `${TAB_SCREENS}/releases/[id]`, 'releases', Dialog],
  ['sheet', `${TAB_SCREENS}/links/[linkId]`, 'links', Sheet],
  ['editor', '(app)/(top)/release-editor/[id]', 'release-editor', Plain],
  ['chat', '(app)/(top)/messenger/support/[chatId]', 'messenger/support', Plain],
])('while a %s is open', (_, file, path, Frame) => {
  it('links open over it, and the way back leads to it', async () => {
    const routes = { ...loadRoutes(), [file]: () => <Draft Frame={Frame} /> };
    await signIn();
    const router = await renderRouter(routes);
    await settle();
    await receiveLink(`vuduvu://${path}/1`);
    // The spies come after the sign-in and the first link, so the connection's normal start is not
    // counted. mockClear drops calls left from an earlier row.
    const streamChanges = [
      jest.spyOn(realtimeConnection, 'startRealtime').mockClear(),
      jest.spyOn(realtimeConnection, 'stopRealtime').mockClear(),
    ];
    await fireEvent.changeText(screen.getByLabelText('Черновик'), 'Начало');

    // The first link names the same route with another id: it must open a second screen over the
    // draft, not change the id of the one already there.
    for (const link of [`${path}/2`, 'news/7', 'stories/7', 'releases', 'messenger', 'home']) {
      await receiveLink(`vuduvu://${link}`);
      expect(router.getPathname()).toBe(`/${link}`);
      // Links into a tab must reuse the tabs that are there; a second "(tabs)" in the state would
      // mean that a whole new set was pushed.
      expect(JSON.stringify(router.getRouterState()).match(/"name":"\(tabs\)"/g)).toHaveLength(1);
      await pressBack();
      expect(router.getPathname()).toBe(`/${path}/1`);
      expect(screen.getByLabelText('Черновик')).toHaveDisplayValue('Начало');
    }
    // None of these may move the user: the page already open, an empty link, an unknown page, and
    // the sign-in, which is closed to a signed-in user.
    for (const link of [`${path}/1`, '', 'nowhere', 'sign-in']) {
      await receiveLink(`vuduvu://${link}`);
      expect(router.getPathname()).toBe(`/${path}/1`);
    }
    // A single press is enough to reach home, so the links above left no extra entries behind.
    await pressBack();
    expect(router.getPathname()).toBe('/home');
    // The realtime connection must live through the whole walk, neither started again nor stopped.
    for (const change of streamChanges) expect(change).not.toHaveBeenCalled();
  });
});

// The last link repeats the first one. It must go back to the screen already open, draft included,
// and the single back press to /home shows that no copy was pushed.
it.each(['release-editor/1', 'links/1/edit'])('a link to %s returns to it', async (path) => {
  const routes = loadRoutes();
  routes['(app)/(top)/release-editor/[id]'] = () => <Draft />;
  routes['(app)/(top)/links/[linkId]/edit'] = () => <Draft />;
  await signIn();
  const router = await renderRouter(routes);
  await settle();
  await receiveLink(`vuduvu://${path}`);
  await fireEvent.changeText(screen.getByLabelText('Черновик'), 'Начало');

  for (const link of ['news/7', 'player', path]) await receiveLink(`vuduvu://${link}`);
  expect(router.getPathname()).toBe(`/${path}`);
  expect(screen.getByLabelText('Черновик')).toHaveDisplayValue('Начало');
  await pressBack();
  expect(router.getPathname()).toBe('/home');
});

it('a link before the sign-in opens only what belongs there', async () => {
  // The store outlives a single test, so the signed-out state is set here rather than assumed.
  useSessionStore.getState().markSignedOut();
  const router = await renderRouter('./routes');
  await settle();
  // Paths are checked in turn: the release and the empty link leave the sign-up where it is, and
  // the sign-in opens over it, so back returns to /sign-up.
  for (const [link, path] of [
    ['sign-up', '/sign-up'],
    ['releases/1', '/sign-up'],
    ['', '/sign-up'],
    ['sign-in', '/sign-in'],
  ] as const) {
    await receiveLink(`vuduvu://${link}`);
    expect(router.getPathname()).toBe(path);
  }
  await pressBack();
  expect(router.getPathname()).toBe('/sign-up');

  await act(signIn);
  await settle();
  expect(router.getPathname()).toBe('/home');
});

it('a link opens nothing that is closed to the member', async () => {
  // Only the profile request gets an answer, one that blocks the community; other requests go on
  // failing as they do offline.
  fetched.mockImplementation(async (url) => {
    if (!String(url).endsWith('/user/profile')) throw new TypeError('Network request failed');
    return Response.json({ data: { id: '1', blockedFeatures: ['community'] } });
  });
  await signIn();
  const router = await renderRouter('./routes');
  await settle();
  // The profile is tried twice, from the home tab and from over the editor. Back then leads
  // straight from the editor to /home, so the refused links left nothing in the history.
  for (const link of ['posts/new', 'profiles/1', 'release-editor/1', 'profiles/1']) {
    await receiveLink(`vuduvu://${link}`);
  }
  expect(router.getPathname()).toBe('/release-editor/1');
  await pressBack();
  expect(router.getPathname()).toBe('/home');
});

it("the phone's buttons stand out on each screen", async () => {
  const { default: buttons } = jest.requireActual(
    '@/node_modules/expo-navigation-bar/build/ExpoNavigationBar',
  );
  const setButtons = jest.spyOn(buttons, 'setStyle');
  await act(() => useAppearanceStore.setState({ mode: 'light' }));
  await signIn();
  await renderRouter('./routes');
  await act(finishLaunch);
  // With light colours chosen, the chat gets the 'dark' style and the story the 'light' one: the
  // style follows the screen, not the mode alone. The launch is finished first, because until then
  // the mode is held at dark.
  for (const [link, style] of [
    ['stories/7', 'light'],
    ['messenger/support/1', 'dark'],
  ]) {
    await receiveLink(`vuduvu://${link}`);
    expect(setButtons).toHaveBeenLastCalledWith(style);
  }
});
