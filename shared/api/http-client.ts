import { httpStatusMessage, HAS_CYRILLIC, NETWORK_FAILURE } from '@/shared/api/error-messages';
import { emitSessionExpired } from '@/shared/api/session-expired';
import {
  clearSessionTokens,
  followSession,
  getAccessToken,
  getRefreshToken,
  getSessionNumber,
  hasSessionTokens,
  saveSessionTokens,
  type SessionTokens,
} from '@/shared/api/session-tokens';
import { ENV } from '@/shared/config/env';

export type RequestOptions = RequestInit & {
  /** A 401 answer never renews the session: for calls made before sign-in, or to end it. */
  skipAuthRefresh?: boolean;
  /** Nothing is sent once it is true: what one user began must not go out in the name of the next. */
  isSessionOver?: () => boolean;
};

/** What the server sends with a failure, as its readers use it; some failures carry more. */
export type ApiErrorBody = {
  message?: string | string[];
  code?: string;
  email?: string;
  [member: string]: unknown;
};

/** The one failure of a request. Its message is fit to show; the status is 0 when no answer came. */
export class ApiError extends Error {
  readonly name = 'ApiError';

  constructor(
    readonly status: number,
    readonly data: ApiErrorBody | undefined,
    message: string,
  ) {
    super(message);
  }
}

/** An answer to somebody who has signed out: nobody may see it, or be told of it. */
export class SessionOverError extends ApiError {
  constructor() {
    super(401, undefined, httpStatusMessage(401));
  }
}

/** Yields a check that fails once the session is over: that of this moment, where no other is given. */
const guardSession =
  (isOver = followSession()) =>
  (): void => {
    if (isOver()) throw new SessionOverError();
  };

/** How long a read waits for the status and headers of its answer. */
const RESPONSE_LIMIT_MS = 30000;
/** How long requests wait for a token refresh; the next 401 then starts another. */
const REFRESH_WAIT_MS = 20000;

export const createNetworkFailure = () => new ApiError(0, undefined, NETWORK_FAILURE);

export const isNetworkFailure = (error: unknown): boolean =>
  error instanceof ApiError && error.status === 0;

export const getRequestErrorMessage = (error: unknown, fallback: string): string =>
  error instanceof ApiError ? error.message : fallback;

/** The server's own text when it is a Russian one, else the fallback. */
export function getErrorMessage(body: unknown, fallback: string): string {
  if (typeof body !== 'object' || body === null || !('message' in body)) return fallback;
  const message = Array.isArray(body.message) ? body.message.join('; ') : body.message;
  return typeof message === 'string' && HAS_CYRILLIC.test(message) ? message : fallback;
}

const resolveUrl = (url: string) => (/^https?:\/\//.test(url) ? url : ENV.apiUrl + url);

async function parseBody(response: Response): Promise<unknown> {
  if (response.status === 204 || response.status === 205) return undefined;
  const contentType = response.headers.get('content-type') ?? '';
  if (contentType.includes('application/json')) return response.json();
  if (contentType.startsWith('text/')) return response.text();
  return response.arrayBuffer();
}

/** The limit covers the wait for the status and headers; the body may take its time. */
async function fetchWithResponseTimeout(url: string, options: RequestInit): Promise<Response> {
  const { signal } = options;
  const controller = new AbortController();
  const abort = () => controller.abort();
  if (signal?.aborted) abort();
  signal?.addEventListener('abort', abort);
  const timer = setTimeout(abort, RESPONSE_LIMIT_MS);
  try {
    return await fetch(url, { ...options, signal: controller.signal });
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }
}

async function send(url: string, options: RequestInit): Promise<Response> {
  const headers = new Headers(options.headers);
  if (options.body == null) headers.delete('Content-Type');
  const accessToken = getAccessToken();
  if (accessToken && !headers.has('Authorization')) {
    headers.set('Authorization', `Bearer ${accessToken}`);
  }
  const isRead = (options.method ?? 'GET').toUpperCase() === 'GET';
  try {
    return await (isRead ? fetchWithResponseTimeout : fetch)(url, { ...options, headers });
  } catch (error) {
    throw options.signal?.aborted ? error : createNetworkFailure();
  }
}

async function expireSession(): Promise<void> {
  try {
    await clearSessionTokens();
  } finally {
    // Without the signal the app would stay in its signed-in part with no tokens.
    emitSessionExpired();
  }
}

const requestTokenRefresh = (refreshToken: string) =>
  fetch(`${ENV.apiUrl}/auth/refresh`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ refreshToken }),
  });

const isSessionTokens = (body: unknown): body is SessionTokens =>
  typeof body === 'object' &&
  body !== null &&
  'accessToken' in body &&
  typeof body.accessToken === 'string' &&
  body.accessToken !== '';

/** The refresh tokens whose renewal has no answer yet; one that seemed lost stands beside the next. */
const sentRefreshTokens: string[] = [];

async function performRefresh(): Promise<boolean> {
  const refreshToken = getRefreshToken();
  if (!refreshToken) {
    await expireSession();
    return false;
  }
  sentRefreshTokens.push(refreshToken);
  const response = await requestTokenRefresh(refreshToken).catch(() => null);
  sentRefreshTokens.splice(sentRefreshTokens.indexOf(refreshToken), 1);
  if (!response) return false;
  const isRefused = response.status >= 400 && response.status < 500;
  const body = isRefused ? undefined : await parseBody(response).catch(() => undefined);
  // Somebody signed out or in while the answer was on its way: it belongs to no session any more.
  if (getRefreshToken() !== refreshToken) return false;
  if (isRefused) {
    // A token works once: the tokens that it bought may still be on their way.
    if (!sentRefreshTokens.includes(refreshToken)) await expireSession();
    return false;
  }
  if (!response.ok || !isSessionTokens(body)) return false;
  await saveSessionTokens(body);
  return true;
}

const falseAfter = (attempt: Promise<boolean>, limit: number) =>
  new Promise<boolean>((resolve, reject) => {
    const timer = setTimeout(resolve, limit, false);
    attempt.then(resolve, reject).finally(() => clearTimeout(timer));
  });

let runningRefresh: { session: number; outcome: Promise<boolean> } | null = null;

/** Renews the tokens, once for all who ask meanwhile. Yields whether there are new ones. */
export function refreshSession(): Promise<boolean> {
  const session = getSessionNumber();
  if (runningRefresh?.session === session) return runningRefresh.outcome;
  const refresh = {
    session,
    outcome: falseAfter(performRefresh(), REFRESH_WAIT_MS).finally(() => {
      if (runningRefresh === refresh) runningRefresh = null;
    }),
  };
  runningRefresh = refresh;
  return refresh.outcome;
}

/** Sends, and after a 401 once more if the session could be renewed. */
export async function sendInSession<Answer extends { status: number }>(
  sendOnce: () => Promise<Answer>,
  {
    mayRefresh = () => true,
    isSessionOver,
  }: { mayRefresh?: () => boolean } & Pick<RequestOptions, 'isSessionOver'> = {},
): Promise<Answer> {
  const checkSession = guardSession(isSessionOver);
  checkSession();
  const answer = await sendOnce().finally(checkSession);
  return answer.status === 401 && mayRefresh() && (await refreshSession())
    ? sendOnce().finally(checkSession)
    : answer;
}

/** Sends a request to the REST base address, or to an absolute one, and yields the parsed answer. */
export async function httpClient<Answer>(
  url: string,
  { skipAuthRefresh, isSessionOver = followSession(), ...options }: RequestOptions = {},
): Promise<Answer> {
  const address = resolveUrl(url);
  const response = await sendInSession(() => send(address, options), {
    mayRefresh: () => !skipAuthRefresh && hasSessionTokens(),
    isSessionOver,
  });
  const body = await parseBody(response).catch((error) => {
    if (options.signal?.aborted) throw error;
    return undefined;
  });
  if (response.ok) {
    if (isSessionOver()) throw new SessionOverError();
    return body as Answer;
  }
  throw new ApiError(
    response.status,
    body as ApiErrorBody | undefined,
    getErrorMessage(body, httpStatusMessage(response.status)),
  );
}
