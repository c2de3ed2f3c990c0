/*
 * Tests the HTTP client against a fake fetch: addresses, headers, time limits, failures and the
 * renewal of a session. The fake records each request in sent and passes it to answer or, for the
 * refresh address, to answerRefresh, which the tests replace as they go. Each test starts signed
 * in with the tokens "old" and "renewal-1". Many of the later tests change the session while a
 * request is under way, so the order of their steps is what they test.
 */
import * as SecureStore from 'expo-secure-store';

import { ApiError, httpClient, refreshSession, SessionOverError } from '@/shared/api/http-client';
import { onSessionExpired } from '@/shared/api/session-expired';
import {
  clearSessionTokens,
  followSession,
  getAccessToken,
  getRefreshToken,
  saveSessionTokens,
} from '@/shared/api/session-tokens';
import { ENV } from '@/shared/config/env';

/**
 * One recorded call of fetch. The headers are normalised through Headers, so tests can look them
 * up in any letter case, while options stay as the client passed them.
 */
type Sent = { url: string; headers: Headers; options: RequestInit };
type Answer = Response | Promise<Response>;

const REFRESH_URL = `${ENV.apiUrl}/auth/refresh`;
const NO_CONNECTION = 'Нет связи с сервером. Проверьте интернет и попробуйте ещё раз';
const SESSION_OVER = 'Сессия истекла. Войдите заново';

let sent: Sent[];
/**
 * Called anew for each request, since the body of a Response can be read only once. Tests may swap
 * it between two requests.
 */
let answer: (request: Sent) => Answer;
let answerRefresh: (request: Sent) => Answer;
const sessionExpired = jest.fn();

/**
 * Never settles, so a request answered with it can end only through its abort signal or a limit of
 * the client.
 */
const silence = () => new Promise<Response>(() => {});
const json = (status: number, body: unknown) => Response.json(body, { status });
const getRefreshes = () => sent.filter(({ url }) => url === REFRESH_URL);
const getTokens = () => [getAccessToken(), getRefreshToken()];

/** Answers as a server that knows one access token. */
const acceptToken =
  (token: string) =>
  ({ headers }: Sent) =>
    headers.get('authorization') === `Bearer ${token}` ? json(200, 'fine') : json(401, {});

/**
 * Lets a test decide when the response arrives. The executor of a Promise runs at once, so release
 * is already the real resolver when it is returned; the empty function merely gives it a first
 * value.
 */
function holdAnswer() {
  let release: (response: Response) => void = () => {};
  const promise = new Promise<Response>((resolve) => (release = resolve));
  return { promise, release };
}

// Registered once for the whole file, which is why beforeEach has to reset the mock's count.
onSessionExpired(sessionExpired);

beforeEach(async () => {
  sent = [];
  answer = () => json(200, {});
  // A 500 is no refusal of the token, so a test that does not set up the refresh keeps its
  // session.
  answerRefresh = () => json(500, {});
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, options = {}) => {
    const request = { url: String(input), headers: new Headers(options.headers), options };
    sent.push(request);
    const { signal } = options;
    // Real fetch rejects when its signal fires, and the fake has to do the same, or the tests of
    // time limits and aborts would hang.
    const aborted = new Promise<never>((_, reject) => {
      const fail = () => reject(new DOMException('Aborted', 'AbortError'));
      // A signal that was aborted earlier does not fire the event again, so its state is checked
      // first.
      if (signal?.aborted) fail();
      signal?.addEventListener('abort', fail);
    });
    // The abort stands first, so it wins if both are settled. The race also handles a rejection
    // that comes after the answer, which would otherwise count as unhandled.
    return Promise.race([aborted, (request.url === REFRESH_URL ? answerRefresh : answer)(request)]);
  });
  await saveSessionTokens({ accessToken: 'old', refreshToken: 'renewal-1' });
  sessionExpired.mockReset();
});

afterEach(() => {
  // Without this the fake clock of one test would stop the timers of the next.
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('request', () => {
  // A path gets the base address in front and an absolute address stays as it is. The check minds
  // letter case: the scheme in capitals is treated like a path.
  it.each([
    ['/tariffs', `${ENV.apiUrl}/tariffs`],
    ['https://links.example/api', 'https://links.example/api'],
    ['HTTPS://links.example', `${ENV.apiUrl}HTTPS://links.example`],
  ])('resolves %s', async (url, expected) => {
    await httpClient(url);
    expect(sent[0]?.url).toBe(expected);
  });

  // A request without a body loses its content type, a body keeps the one the caller chose, and an
  // authorization of the caller's own replaces the token. The comparison covers the complete set,
  // so an extra header fails the test too.
  it.each<[string, RequestInit, Record<string, string>]>([
    [
      'a body-less request',
      { headers: { 'content-type': 'a/b' } },
      { authorization: 'Bearer old' },
    ],
    [
      'a body',
      { method: 'POST', body: '1', headers: [['Content-Type', 'a/b']] },
      { authorization: 'Bearer old', 'content-type': 'a/b' },
    ],
    ['an own authorization', { headers: { authorization: 'mine' } }, { authorization: 'mine' }],
  ])('sends the headers of %s', async (_, options, expected) => {
    await httpClient('/x', options);
    expect(Object.fromEntries(sent[0]?.headers ?? [])).toEqual(expected);
  });

  // The limit of 30 seconds covers the wait for the response to a read. A write is left to finish,
  // here after 40 seconds, and so is a body that is slow to arrive after its headers.
  it('gives up on a silent read, not on a silent write or a slow body', async () => {
    jest.useFakeTimers();
    answer = silence;
    // The catch is attached at once, as the rejection comes while the clock is being advanced and
    // would otherwise be unhandled.
    const silentRead = httpClient('/silent').catch((error) => error);
    await jest.advanceTimersByTimeAsync(29999);
    // A pending request loses the race to the plain string, so "waiting" proves that after 29999
    // ms nothing has been decided; one more millisecond brings the failure.
    expect(await Promise.race([silentRead, 'waiting'])).toBe('waiting');
    await jest.advanceTimersByTimeAsync(1);
    expect(await silentRead).toMatchObject({ name: 'ApiError', status: 0, message: NO_CONNECTION });

    const after40Seconds = () =>
      new Promise<Response>((resolve) => setTimeout(() => resolve(json(200, 'late')), 40000));
    answer = after40Seconds;
    const write = httpClient('/write', { method: 'POST' });
    await jest.advanceTimersByTimeAsync(40000);
    expect(await write).toBe('late');

    answer = () => {
      const response = json(200, '');
      // Replaces the method on this one response: the headers are there at once and reading the
      // body takes 40 seconds.
      response.json = async () => (await after40Seconds()).json();
      return response;
    };
    const slowBody = httpClient('/slow-body');
    await jest.advanceTimersByTimeAsync(40000);
    expect(await slowBody).toBe('late');
  });

  // An abort by the caller must stay an AbortError and not become the ApiError with status 0 that
  // a time limit or a lost connection gives.
  it.each(['GET', 'POST'])('passes on the abort of a %s', async (method) => {
    answer = silence;
    const controller = new AbortController();
    const request = httpClient('/x', { method, signal: controller.signal });
    controller.abort();
    await expect(request).rejects.toMatchObject({ name: 'AbortError' });
  });

  // Status 0 marks a failure without any response, and data is undefined because there was no
  // body.
  it('reports a lost connection', async () => {
    answer = () => Promise.reject(new TypeError('Network request failed'));
    const error = await httpClient('/x', { method: 'PUT' }).catch((failure) => failure);
    expect(error).toBeInstanceOf(ApiError);
    expect(error).toMatchObject({ status: 0, data: undefined, message: NO_CONNECTION });
  });
});

describe('answer', () => {
  const HTML = { 'Content-Type': 'text/html' };
  const JSON_TYPE = { 'Content-Type': 'application/json; charset=utf-8' };

  // The content type decides, not the look of the body: {} sent as HTML stays a string. Broken
  // JSON and an empty 204 both give undefined instead of an error, while the JSON null stays null.
  it.each([
    ['JSON', new Response('{"a":1}', { headers: JSON_TYPE }), { a: 1 }],
    ['the JSON null', new Response('null', { headers: JSON_TYPE }), null],
    ['text', new Response('{}', { headers: HTML }), '{}'],
    ['an unreadable body', new Response('{', { headers: JSON_TYPE }), undefined],
    ['no body', new Response(null, { status: 204, headers: JSON_TYPE }), undefined],
  ])('yields %s', async (_, response, expected) => {
    answer = () => response;
    expect(await httpClient('/x')).toEqual(expected);
  });

  const FILLED_WRONG = 'Запрос заполнен неверно. Проверьте данные и попробуйте снова';
  const UNKNOWN =
    'На сервере что-то пошло не так. Попробуйте ещё раз — если ошибка повторится, напишите в поддержку';

  // The server's text is shown only if it has Russian letters; otherwise a text for the status
  // takes over. One such part is enough for a list: "Ёлка" and "must be set" are joined by a
  // semicolon. Ё lies outside the range А to Я in Unicode, so a check of that range alone would
  // miss it. In each row data keeps the original body.
  it.each([
    [400, { message: 'Уже занято' }, 'Уже занято'],
    [400, { message: ['Ёлка', 'must be set'] }, 'Ёлка; must be set'],
    [400, { message: 'must be set' }, FILLED_WRONG],
    [400, { message: { text: 'Нет' } }, FILLED_WRONG],
    [400, null, FILLED_WRONG],
    [418, {}, UNKNOWN],
    [503, {}, 'Сервис временно недоступен. Попробуйте через минуту'],
  ])('turns %i with %j into a failure', async (status, data, message) => {
    answer = () => json(status, data);
    await expect(httpClient('/x')).rejects.toMatchObject({ status, data, message });
  });

  // The page contains a Russian word, yet the message is the general one: a text body is kept in
  // data and not searched for a message.
  it('keeps the page of a broken server out of the message', async () => {
    answer = () => new Response('<h1>Ошибка</h1>', { status: 500, headers: HTML });
    await expect(httpClient('/x')).rejects.toMatchObject({
      data: '<h1>Ошибка</h1>',
      message: UNKNOWN,
    });
  });
});

describe('token refresh', () => {
  // Three refusals lead to one refresh. The exact order of the seven requests shows that no
  // request is repeated before the new token is there, and the three "fine" answers show that the
  // repeats carry it.
  it('runs once for all requests refused together, and each is sent again', async () => {
    answer = acceptToken('new');
    answerRefresh = () => json(200, { accessToken: 'new', refreshToken: 'renewal-2' });
    const answers = await Promise.all([httpClient('/a'), httpClient('/b'), httpClient('/c')]);
    expect(answers).toEqual(['fine', 'fine', 'fine']);
    expect(sent.map(({ url }) => url.replace(ENV.apiUrl, ''))).toEqual([
      '/a',
      '/b',
      '/c',
      '/auth/refresh',
      '/a',
      '/b',
      '/c',
    ]);
    const [refresh] = getRefreshes();
    expect(refresh?.options).toMatchObject({
      method: 'POST',
      body: '{"refreshToken":"renewal-1"}',
    });
    // The refresh is identified by the token in its body; the expired access token must not go
    // along.
    expect(refresh?.headers.has('authorization')).toBe(false);
    expect(getTokens()).toEqual(['new', 'renewal-2']);
  });

  // A request is repeated once at most, or a server that refuses new tokens too would cause an
  // endless loop. The refresh answer has no refresh token here, so the old "renewal-1" stays in
  // use.
  it('takes the second refusal as final', async () => {
    answer = () => json(401, {});
    answerRefresh = () => json(200, { accessToken: 'new' });
    await expect(httpClient('/x')).rejects.toMatchObject({ status: 401, message: SESSION_OVER });
    expect(getRefreshes()).toHaveLength(1);
    expect(getTokens()).toEqual(['new', 'renewal-1']);
  });

  // Covers two cases: a call that opts out through skipAuthRefresh, and a user who is not signed
  // in. Neither has a session to end, so no expiry is reported.
  it('leaves calls alone that must not start it', async () => {
    answer = () => json(401, {});
    await expect(httpClient('/x', { skipAuthRefresh: true })).rejects.toMatchObject({
      status: 401,
    });
    await clearSessionTokens();
    await expect(httpClient('/x')).rejects.toMatchObject({ status: 401 });
    expect(getRefreshes()).toHaveLength(0);
    expect(sessionExpired).not.toHaveBeenCalled();
  });

  // None of these answers is a refusal, so the user stays signed in and the request fails with its
  // own 401. In the row with the empty token, "renewal-2" must not be stored either. The rows hold
  // functions so that the rejected promise comes into being only when it is asked for.
  it.each<[string, () => Answer]>([
    ['500', () => json(500, {})],
    ['an empty token', () => json(200, { accessToken: '', refreshToken: 'renewal-2' })],
    ['a page', () => new Response('<p>', { headers: { 'Content-Type': 'text/html' } })],
    ['no connection', () => Promise.reject(new TypeError('Network request failed'))],
  ])('keeps the session when answered %s', async (_, refreshAnswer) => {
    answer = acceptToken('new');
    answerRefresh = refreshAnswer;
    await expect(httpClient('/x')).rejects.toMatchObject({ status: 401 });
    expect(getTokens()).toEqual(['old', 'renewal-1']);
    expect(sessionExpired).not.toHaveBeenCalled();
  });

  // A 403 to the refresh ends the session: the tokens go from memory and from the store, and the
  // listener is told once. If deleting fails, the caller gets the store's error, but the listener
  // must still be told, hence the second call.
  it('ends the session when refused, even if the store can not forget it', async () => {
    answer = () => json(401, {});
    answerRefresh = () => json(403, {});
    await expect(httpClient('/x')).rejects.toMatchObject({ status: 401, message: SESSION_OVER });
    expect(getTokens()).toEqual([null, null]);
    expect(await SecureStore.getItemAsync('session.refresh-token')).toBeNull();
    expect(sessionExpired).toHaveBeenCalledTimes(1);

    // The first half has ended the session, so a new one is needed before the second refusal can
    // be tried.
    await saveSessionTokens({ accessToken: 'old', refreshToken: 'renewal-1' });
    jest.spyOn(SecureStore, 'deleteItemAsync').mockRejectedValue(new Error('The store is locked'));
    await expect(httpClient('/x')).rejects.toThrow('The store is locked');
    expect(sessionExpired).toHaveBeenCalledTimes(2);
  });

  // With an access token alone there is nothing to send to the refresh address, so the session
  // ends without a request. The tokens are cleared first to get rid of "renewal-1" from
  // beforeEach.
  it('ends a session that can not be renewed without asking', async () => {
    await clearSessionTokens();
    await saveSessionTokens({ accessToken: 'old' });
    answer = () => json(401, {});
    await expect(httpClient('/x')).rejects.toMatchObject({ status: 401 });
    expect(getRefreshes()).toHaveLength(0);
    expect(getTokens()).toEqual([null, null]);
    expect(sessionExpired).toHaveBeenCalledTimes(1);
  });

  // The refresh starts for one user and is answered after another has signed in. A success must
  // not overwrite the new tokens, and a refusal must not sign the new user out.
  it.each([
    ['renewed', json(200, { accessToken: 'ghost', refreshToken: 'ghost' })],
    ['refused', json(401, {})],
  ])('ignores a session %s after its user has gone', async (_, lateAnswer) => {
    const { promise, release } = holdAnswer();
    answerRefresh = () => promise;
    const refresh = refreshSession();
    await clearSessionTokens();
    await saveSessionTokens({ accessToken: 'next user', refreshToken: 'next renewal' });
    release(lateAnswer);
    expect(await refresh).toBe(false);
    expect(getTokens()).toEqual(['next user', 'next renewal']);
    // Memory and store are checked separately, as a late write to the store would show only after
    // a restart.
    expect(await SecureStore.getItemAsync('session.access-token')).toBe('next user');
    expect(sessionExpired).not.toHaveBeenCalled();
  });

  // The first user's data must not reach the next one, so even a success is turned into a
  // SessionOverError. A single recorded request shows that the late 401 brings neither a refresh
  // nor a repeat under the new token.
  it.each([
    ['success', json(200, 'the letters of the first user')],
    ['refusal', json(401, {})],
  ])('gives a late %s to nobody who signed in meanwhile', async (_, lateAnswer) => {
    const { promise, release } = holdAnswer();
    answer = () => promise;
    const late = httpClient('/x');
    await clearSessionTokens();
    await saveSessionTokens({ accessToken: 'next user', refreshToken: 'next renewal' });
    release(lateAnswer);
    await expect(late).rejects.toBeInstanceOf(SessionOverError);
    expect(sent).toHaveLength(1);
  });

  it('sends nothing in the name of the next user for a job that the last one began', async () => {
    // Taken before the first step, so both steps are bound to the session that began the job.
    // Without it the second step would start as an ordinary request of the next user.
    const isSessionOver = followSession();
    await httpClient('/first step', { isSessionOver });
    await clearSessionTokens();
    await saveSessionTokens({ accessToken: 'next user', refreshToken: 'next renewal' });
    const second = httpClient('/second step', { isSessionOver });
    await expect(second).rejects.toBeInstanceOf(SessionOverError);
    expect(sent).toHaveLength(1);
  });

  // The first try gets a 401 and a refresh follows; during the second try the session is cleared
  // before the 403 arrives. The caller must get a SessionOverError then, not the 403.
  it('tells nobody of a refusal of the second try when the session is over', async () => {
    answerRefresh = () => json(200, { accessToken: 'new' });
    answer = async ({ headers }) => {
      if (headers.get('authorization') === 'Bearer old') return json(401, {});
      await clearSessionTokens();
      return json(403, {});
    };
    await expect(httpClient('/x')).rejects.toBeInstanceOf(SessionOverError);
  });

  // After 20 seconds the waiting request gives up with its 401, but the refresh stays open. A
  // refusal in the meantime must not end the session, since the open one may still bring tokens.
  // Once released, its token is stored and the next request succeeds.
  it('holds nobody longer than 20 seconds, and takes a late answer all the same', async () => {
    jest.useFakeTimers();
    const { promise, release } = holdAnswer();
    answer = acceptToken('new');
    answerRefresh = () => promise;
    const first = httpClient('/x').catch((error) => error);
    await jest.advanceTimersByTimeAsync(20000);
    expect(await first).toMatchObject({ status: 401 });

    // The server has given new tokens for this one already.
    answerRefresh = () => json(401, {});
    await expect(httpClient('/x')).rejects.toMatchObject({ status: 401 });
    expect(sessionExpired).not.toHaveBeenCalled();
    release(json(200, { accessToken: 'new' }));
    // Moves the clock by nothing, but lets the pending promise callbacks run, so that the late
    // token is stored before the next request.
    await jest.advanceTimersByTimeAsync(0);
    expect(await httpClient('/x')).toBe('fine');
  });

  // A hanging refresh belongs to its own session, so the next user's 401 must start a new one. The
  // fake clock is never advanced, so the limit of 20 seconds can not be what frees the request.
  it('renews the session of the next user while that of the last one hangs', async () => {
    jest.useFakeTimers();
    answer = acceptToken('new');
    answerRefresh = silence;
    void refreshSession();
    await clearSessionTokens();
    await saveSessionTokens({ accessToken: 'next user', refreshToken: 'next renewal' });
    answerRefresh = () => json(200, { accessToken: 'new' });
    expect(await httpClient('/x')).toBe('fine');
  });
});
