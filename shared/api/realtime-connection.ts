import * as Network from 'expo-network';
import EventSource from 'react-native-sse';

import { refreshSession } from '@/shared/api/http-client';
import { queryClient } from '@/shared/api/query-client';
import {
  emitRealtimeEvent,
  parseRealtimeEvent,
  RECONNECTED_EVENT,
} from '@/shared/api/realtime-events';
import { getAccessToken } from '@/shared/api/session-tokens';
import { ENV } from '@/shared/config/env';

const FIRST_DELAY_MS = 3000;
const MAX_DELAY_MS = 60000;
/**
 * A stream counts as open from its first event, with which the server greets it. The phone itself would
 * wait for that without end.
 */
const OPENING_LIMIT_MS = 60000;
/** A start loads its first records while the stream opens; whatever is older has missed events. */
const START_MS = 2000;
/** What the server says to keep the stream alive. */
const SERVICE_EVENTS = ['connected', 'ping'];

let source: EventSource | null = null;
let reopenTimer: ReturnType<typeof setTimeout> | null = null;
let openingTimer: ReturnType<typeof setTimeout> | undefined;
let delay = FIRST_DELAY_MS;
let isRunning = false;
let hasOpenedBefore = false;
/** The session was renewed since the last opening: a 401 then has another reason than an old token. */
let isSessionNew = false;
let wasOnline = true;
/** What the phone was last connected through: Wi-Fi, a mobile network, nothing. */
let networkType: Network.NetworkStateType | undefined;
let networkSubscription: { remove: () => void } | null = null;

function closeSource(): void {
  clearTimeout(openingTimer);
  // Handlers go first, so that a close of our own asks for no reopening.
  source?.removeAllEventListeners();
  source?.close();
  source = null;
}

function cancelReopen(): void {
  if (reopenTimer !== null) clearTimeout(reopenTimer);
  reopenTimer = null;
}

function scheduleReconnect(): void {
  closeSource();
  if (!isRunning || reopenTimer !== null) return;
  reopenTimer = setTimeout(openSource, delay);
  delay = Math.min(delay * 2, MAX_DELAY_MS);
}

async function reconnectWithFreshSession(): Promise<void> {
  closeSource();
  isSessionNew = !isSessionNew && (await refreshSession().catch(() => false));
  if (isSessionNew && isRunning) openSource();
  else scheduleReconnect();
}

const wasLoadedEarlier = (): boolean =>
  queryClient
    .getQueryCache()
    .getAll()
    .some(({ state }) => state.data !== undefined && state.dataUpdatedAt < Date.now() - START_MS);

/** Networks that want a sign-in answer everything with a page of their own. */
const isEventStream = (opened: EventSource): boolean => {
  const { _xhr: request } = opened as unknown as { _xhr: XMLHttpRequest };
  return request.getResponseHeader('Content-Type')?.startsWith('text/event-stream') === true;
};

function handleOpen(): void {
  clearTimeout(openingTimer);
  delay = FIRST_DELAY_MS;
  isSessionNew = false;
  if (hasOpenedBefore || wasLoadedEarlier())
    emitRealtimeEvent({ type: RECONNECTED_EVENT, payload: null });
  hasOpenedBefore = true;
}

function openSource(): void {
  cancelReopen();
  closeSource();
  const accessToken = getAccessToken();
  if (!isRunning || !accessToken) {
    scheduleReconnect();
    return;
  }
  const address = `${ENV.apiUrl}/realtime/stream?token=${encodeURIComponent(accessToken)}`;
  const opened = new EventSource(address, { pollingInterval: 0, timeoutBeforeConnection: 0 });
  // The library reports no close when the server ends the stream: it only asks itself when to poll.
  Object.assign(opened, { _pollAgain: () => opened.dispatch('close', { type: 'close' }) });
  opened.addEventListener('open', () =>
    isEventStream(opened) ? handleOpen() : scheduleReconnect(),
  );
  opened.addEventListener('message', ({ data }) => {
    const event = parseRealtimeEvent(data);
    if (event && !SERVICE_EVENTS.includes(event.type)) emitRealtimeEvent(event);
  });
  opened.addEventListener('error', (error) => {
    if ('xhrStatus' in error && error.xhrStatus === 401) void reconnectWithFreshSession();
    else scheduleReconnect();
  });
  opened.addEventListener('close', scheduleReconnect);
  openingTimer = setTimeout(scheduleReconnect, OPENING_LIMIT_MS);
  source = opened;
}

async function readNetworkType(): Promise<void> {
  networkType = (await Network.getNetworkStateAsync()).type;
}

function followNetwork({ isConnected, isInternetReachable, type }: Network.NetworkState): void {
  const isOnline = isConnected === true && isInternetReachable !== false;
  // A stream through a network that the phone has left may stay open, but nothing comes any more.
  const hasMoved = networkType !== undefined && type !== networkType;
  const isWayNew = isOnline && (hasMoved || !wasOnline);
  wasOnline = isOnline;
  networkType = type;
  if (!isWayNew || !isRunning) return;
  delay = FIRST_DELAY_MS;
  openSource();
}

/** Keeps one stream of server events open, through failures, until it is stopped. */
export function startRealtime(): void {
  if (isRunning) return;
  isRunning = true;
  networkSubscription ??= Network.addNetworkStateListener(followNetwork);
  readNetworkType().catch(() => undefined);
  openSource();
}

export function stopRealtime(): void {
  isRunning = false;
  networkSubscription?.remove();
  networkSubscription = null;
  cancelReopen();
  closeSource();
}
