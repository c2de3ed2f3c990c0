/*
 * Drives the real connection module through a fake XMLHttpRequest and a fake clock: a test answers
 * the last request by hand, lets time pass, then counts requests, waits and published events. Each
 * test starts with one open stream, set up in `beforeEach`. The module keeps its delay and its
 * memory of earlier openings even when stopped, so the setup also has to bring these to a known
 * state.
 */
import * as Network from 'expo-network';
import * as SecureStore from 'expo-secure-store';

import { startRealtime, stopRealtime } from '@/shared/api/realtime-connection';
import {
  emitRealtimeEvent,
  type RealtimeEvent,
  subscribeToRealtime,
} from '@/shared/api/realtime-events';
import { clearSessionTokens, saveSessionTokens } from '@/shared/api/session-tokens';
import { ENV } from '@/shared/config/env';

jest.mock('expo-network', () => ({
  ...jest.requireActual('expo-network'),
  // The query client takes a reading while it is being imported, before `beforeEach` has set its
  // own spy.
  getNetworkStateAsync: async () => ({ isConnected: true }),
}));

/** The request below the event stream, answered by the test. */
class FakeRequest {
  static readonly LOADING = 3;
  static readonly DONE = 4;

  url = '';
  isAborted = false;
  status = 0;
  readyState = 0;
  responseText = '';
  contentType = 'text/event-stream; charset=utf-8';
  onreadystatechange = () => {};
  onerror = () => {};
  setRequestHeader = () => {};
  getResponseHeader = () => this.contentType;

  open(_method: string, url: string) {
    this.url = url;
  }

  send() {
    requests.push(this);
  }

  abort() {
    this.isAborted = true;
  }

  /**
   * Text is added to what came before, as in a real request, where `responseText` holds everything
   * received so far.
   */
  answer(status: number, text = '', readyState = FakeRequest.LOADING) {
    this.status = status;
    this.responseText += text;
    this.readyState = readyState;
    this.onreadystatechange();
  }

  push(event: unknown) {
    // The blank line ends an event. Strings go out as they are, so that a test can send broken
    // JSON.
    this.answer(200, `data: ${typeof event === 'string' ? event : JSON.stringify(event)}\n\n`);
  }

  end(status = 200) {
    this.answer(status, '', FakeRequest.DONE);
  }
}

const requests: FakeRequest[] = [];
const events: RealtimeEvent[] = [];
/**
 * Holds the listeners registered at the moment, so its size shows whether a stop has removed them.
 */
const networkListeners = new Set<(state: Network.NetworkState) => void>();

const getLast = () => requests.at(-1) as FakeRequest;
const { WIFI, CELLULAR, NONE } = Network.NetworkStateType;
/**
 * Reports Wi-Fi unless told otherwise, the same type as the reading in `beforeEach`, so that a
 * plain report is no move to another network.
 */
const reportNetwork = (state: Network.NetworkState) =>
  networkListeners.forEach((listener) => listener({ type: WIFI, ...state }));
/** A stream sends its request one tick after it was opened. */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms + 1);

/** Waits that pass, one after the other, before each next attempt. */
async function measureWaits(count: number, fail: () => void): Promise<number[]> {
  const waits = [];
  for (let attempt = 0; attempt < count; attempt += 1) {
    const before = requests.length;
    fail();
    let wait = 0;
    // Counts whole seconds until a new request appears. Each pass runs 1 ms over, so a wait of
    // 60000 takes 60 passes and 60060 ms, too little to add a step. If nothing reopened, this
    // would not end.
    for (; requests.length === before; wait += 1000) await pass(1000);
    waits.push(wait);
  }
  return waits;
}

subscribeToRealtime((event) => events.push(event));

beforeEach(async () => {
  jest.useFakeTimers();
  // Renewing the session fails by default; tests that need a new token replace this answer.
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => Response.json({}, { status: 500 }));
  jest.spyOn(Network, 'addNetworkStateListener').mockImplementation((listener) => {
    networkListeners.add(listener);
    return { remove: () => networkListeners.delete(listener) };
  });
  jest.spyOn(Network, 'getNetworkStateAsync').mockResolvedValue({ type: WIFI, isConnected: true });
  Object.assign(globalThis, { XMLHttpRequest: FakeRequest });
  requests.length = 0;
  // Has to come before the start: without a token no request is sent, only another attempt
  // planned. The slash shows whether the address encodes the token.
  await saveSessionTokens({ accessToken: 'old/1', refreshToken: 'renewal' });
  startRealtime();
  await pass(0);
  // The first event opens the stream, which sets the delay back to 3000 and forgets an earlier
  // renewal. After an earlier opening it also publishes `reconnected`, so `events` is emptied
  // afterwards.
  getLast().push({ type: 'connected' });
  events.length = 0;
});

afterEach(() => {
  // Stops while the fake clock is still in place, so that the timers are cleared by the clock that
  // made them.
  stopRealtime();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('opens one stream with the token in its address', async () => {
  // A second start while running does nothing, hence still one request.
  startRealtime();
  await pass(0);
  expect(requests.map(({ url }) => url)).toEqual([`${ENV.apiUrl}/realtime/stream?token=old%2F1`]);
});

it('publishes what the server pushes, but not its signs of life', () => {
  // A repeated `connected` adds no `reconnected`: that belongs to the opening of a stream, not to
  // the greeting itself.
  const junk = ['', '{', '[]', '{"type":1}', '{}', 'null', { type: 'ping' }, { type: 'connected' }];
  junk.forEach((event) => getLast().push(event));
  getLast().push({ type: 'unheard.of', payload: { id: 1 } });
  getLast().push({ type: 'bare' });
  expect(events).toEqual([
    { type: 'unheard.of', payload: { id: 1 } },
    { type: 'bare', payload: undefined },
  ]);
});

it.each<[string, (request: FakeRequest) => void]>([
  ['ended by the server', (request) => request.end()],
  ['refused', (request) => request.end(503)],
  ['lost', (request) => request.onerror()],
])('reopens a stream that was %s', async (_, fail) => {
  fail(getLast());
  await pass(2900);
  expect(requests).toHaveLength(1);
  await pass(100);
  expect(requests).toHaveLength(2);
  getLast().push({ type: 'connected' });
  expect(events).toEqual([{ type: 'reconnected', payload: null }]);
});

it('takes the page with which a network asks for a sign-in for a refusal', async () => {
  const showPage = () => {
    getLast().contentType = 'text/html';
    getLast().answer(200, '<p>Wi-Fi</p>');
  };
  // This wait of 3000 doubles the next to 6000. The page arrives with status 200, but its content
  // type keeps it from counting as an opening, so the delay goes on to 12000 instead of starting
  // over.
  getLast().end();
  await pass(3000);
  expect(await measureWaits(2, showPage)).toEqual([6000, 12000]);
  expect(events).toEqual([]);
});

it('gives up an opening that nobody answers, but no stream that is quiet', async () => {
  // Ten minutes of silence do no harm, since the opening limit was cleared when the stream opened.
  await pass(600_000);
  expect(requests).toHaveLength(1);
  getLast().end();
  // The second request starts after 3000 ms and has waited 50 of its 60 seconds here. Ten more use
  // up the limit, and the next attempt follows after the doubled delay of 6000.
  await pass(3000 + 50_000);
  expect(requests).toHaveLength(2);
  await pass(10_000 + 6000);
  expect(requests.map(({ isAborted }) => isAborted)).toEqual([true, true, false]);
});

it('waits twice as long after each failure, until a stream opens', async () => {
  // One refusal is reported twice, while loading and when done. The first report already removes
  // the handlers, so the second must not double the delay again.
  const refuse = () => {
    getLast().answer(503);
    getLast().end(503);
  };
  // After 48000 the doubling would give 96000, which is cut to 60000.
  expect(await measureWaits(7, refuse)).toEqual([3000, 6000, 12000, 24000, 48000, 60000, 60000]);
  stopRealtime();
  startRealtime();
  await pass(0);
  // The restart itself opens at once, but stopping does not reset the delay; only an opened stream
  // does, as the last step shows.
  expect(await measureWaits(1, refuse)).toEqual([60000]);
  getLast().push({ type: 'connected' });
  expect(await measureWaits(1, refuse)).toEqual([3000]);
});

it('leaves nothing behind when stopped', async () => {
  getLast().end(503);
  stopRealtime();
  startRealtime();
  await pass(0);
  stopRealtime();
  expect(getLast().isAborted).toBe(true);
  // Longer than the longest delay, so a timer left running would have shown itself.
  await pass(100000);
  expect(requests).toHaveLength(2);
  expect(networkListeners.size).toBe(0);
});

it('keeps trying without a token, and opens once there is one', async () => {
  await clearSessionTokens();
  getLast().end();
  // The attempts at 3000 and 9000 ms find no token and send nothing, yet each doubles the delay.
  // The next is due 12000 ms later and finds the new one.
  await pass(3000 + 6000);
  expect(requests).toHaveLength(1);
  await saveSessionTokens({ accessToken: 'new' });
  await pass(12000);
  expect(requests).toHaveLength(2);
});

it('renews the session when refused with 401, and reopens at once', async () => {
  jest.mocked(fetch).mockResolvedValue(Response.json({ accessToken: 'new' }));
  getLast().answer(401);
  getLast().end(401);
  await pass(0);
  expect(requests.map(({ url }) => url.split('=')[1])).toEqual(['old%2F1', 'new']);
  // The 401 is reported twice as well, but starts a single renewal.
  expect(fetch).toHaveBeenCalledTimes(1);
});

it('keeps its waits when a new token is refused as well', async () => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => Response.json({ accessToken: 'new', refreshToken: 'next' }));
  // About a minute in which each request is refused. A renewal reopens at once, but the next 401
  // must wait: two requests for each wait of 3, 6, 12 and 24 seconds, about ten in all. If each
  // 401 could renew, there would be one every tenth of a second.
  for (let tenth = 0; tenth < 600; tenth += 1) {
    if (getLast().readyState !== FakeRequest.DONE) getLast().end(401);
    await pass(100);
  }
  expect(requests.length).toBeLessThan(20);
});

it('goes on with its waits when the session can not be renewed', async () => {
  getLast().end(401);
  await pass(2900);
  expect(requests).toHaveLength(1);
  await pass(100);
  expect(requests).toHaveLength(2);

  // The server now grants a token, but it can't be stored. Should the renewal reject because of
  // that, it counts as failed and the waits go on.
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValue(new Error('The store is locked'));
  jest.mocked(fetch).mockResolvedValue(Response.json({ accessToken: 'new' }));
  getLast().end(401);
  await pass(6000);
  expect(requests).toHaveLength(3);
});

it('never has two streams when the network returns during a renewal', async () => {
  jest
    .mocked(fetch)
    .mockImplementation(
      () =>
        new Promise((resolve) =>
          setTimeout(() => resolve(Response.json({ accessToken: 'new' })), 1000),
        ),
    );
  getLast().end(401);
  reportNetwork({ isConnected: false });
  reportNetwork({ isConnected: true });
  await pass(0);
  // The returning network has opened a second stream while the renewal still runs. Its failure
  // plans a reopening after 3000 ms, but the renewal ends first, cancels that and opens the third.
  getLast().end(503);
  // Below the opening limit of 60 seconds, so the unanswered third request is still alive.
  await pass(50_000);
  expect(requests.filter(({ isAborted }) => !isAborted)).toHaveLength(1);
  expect(requests).toHaveLength(3);
});

it('reopens at once when the network returns', async () => {
  reportNetwork({ isConnected: true });
  await pass(0);
  expect(requests).toHaveLength(1);

  getLast().end(503);
  // A connection without internet counts as offline, while an unknown reach counts as online, so
  // these two reports together are a return.
  reportNetwork({ isConnected: true, isInternetReachable: false });
  reportNetwork({ isConnected: true, isInternetReachable: undefined });
  await pass(0);
  expect(requests).toHaveLength(2);
  getLast().end(503);
  // The return also reset the delay; otherwise this wait would be 6000.
  await pass(3000);
  expect(requests).toHaveLength(3);
});

it('reopens at once when the phone moves to another network', async () => {
  reportNetwork({ isConnected: true, type: CELLULAR });
  // The same type again is no move and opens nothing.
  reportNetwork({ isConnected: true, type: CELLULAR });
  await pass(0);
  expect(requests.map(({ isAborted }) => isAborted)).toEqual([true, false]);

  stopRealtime();
  // No report has said offline, so only the step from no network to Wi-Fi tells that there is a
  // new way.
  jest.mocked(Network.getNetworkStateAsync).mockResolvedValue({ type: NONE, isConnected: false });
  startRealtime();
  await pass(0);
  getLast().onerror();
  reportNetwork({ isConnected: true });
  await pass(0);
  expect(requests).toHaveLength(4);
});

it('calls a subscriber once, and no more after it has left', () => {
  const listener = jest.fn();
  subscribeToRealtime(listener);
  // The same function subscribed twice is held once, so leaving through either subscription ends
  // its calls.
  const leave = subscribeToRealtime(listener);
  emitRealtimeEvent({ type: 'a' });
  leave();
  emitRealtimeEvent({ type: 'b' });
  expect(listener.mock.calls).toEqual([[{ type: 'a' }]]);
});
