/*
 * Tests the local service that the other journeys run against, so that their results can be relied
 * on: tokens, the request log, accounts, uploads, scheduled posts and lost answers. Most tests
 * talk to it directly through request, signing in first and passing the access token on with
 * bearer. The last one needs a real browser page and goes through fetch there. What the service
 * did is read back through its own answers or through service.requests.
 */
import { expect, test } from '@/journeys/support/journey';

const SIGN_IN = { email: 'artist@example.com', password: 'Password1' };

const bearer = (accessToken: string) => ({ headers: { Authorization: `Bearer ${accessToken}` } });

test('a refresh token serves once, an access token until it expires', async ({
  request,
  service,
}) => {
  const old = await (await request.post('/api/auth/login', { data: SIGN_IN })).json();
  // Sends the first refresh token each time, so the second call presents one that is already used
  // up and gets 401.
  const refresh = () =>
    request.post('/api/auth/refresh', { data: { refreshToken: old.refreshToken } });
  const renewed = await (await refresh()).json();
  expect((await refresh()).status()).toBe(401);

  const readProfile = async (accessToken: string) =>
    (await request.get('/api/user/profile', bearer(accessToken))).status();
  // Renewing ended the old access token as well, not just the refresh token.
  expect(await readProfile(old.accessToken)).toBe(401);
  expect(await readProfile(renewed.accessToken)).toBe(200);
  await service.expireAccessTokens();
  expect(await readProfile(renewed.accessToken)).toBe(401);
});

test('the request log holds neither tokens nor passwords', async ({ request, service }) => {
  const { accessToken, refreshToken } = await (
    await request.post('/api/auth/login', { data: SIGN_IN })
  ).json();
  // The quotes are there on purpose. In JSON they are written as \", and a log that blanked a
  // value only up to the next quote would leave 'Password2' standing.
  await request.put('/api/auth/change-password', {
    ...bearer(accessToken),
    data: { currentPassword: 'Password1', newPassword: 'an "odd" Password2' },
  });
  // The tokens also travel in a path and in a query, where hiding fields of the body would not
  // reach them.
  await request.get(`/api/auth/password-reset/status/${refreshToken}`);
  await request.get(`/api/any?token=${accessToken}`);
  await request.post('/api/auth/logout', { data: { refreshToken } });

  const log = JSON.stringify(await service.requests());
  // An empty log would pass the checks below, so the last request has to be in it.
  expect(log).toContain('/api/auth/logout');
  for (const secret of [accessToken, refreshToken, 'Password1', 'Password2']) {
    expect(log).not.toContain(secret);
  }
});

test('an e-mail address belongs to one account, however it is written', async ({ request }) => {
  const { accessToken } = await (await request.post('/api/auth/login', { data: SIGN_IN })).json();
  const changeEmail = async (email: string, currentPassword?: string) => {
    const data = { email, currentPassword };
    return (await request.put('/api/user/profile', { ...bearer(accessToken), data })).status();
  };
  // One's own address in other capitals is no conflict and needs no password. The other address is
  // refused with 409 even with the right password.
  expect(await changeEmail('Artist@Example.com')).toBe(200);
  expect(await changeEmail('Label@Example.com', 'Password1')).toBe(409);
});

test('an uploaded picture comes back as it was sent, and only pictures are taken', async ({
  request,
}) => {
  const { accessToken } = await (await request.post('/api/auth/login', { data: SIGN_IN })).json();
  // The name and the bytes stay the same, so it is the declared type alone that decides between
  // acceptance and 400.
  const upload = (mimeType: string) =>
    request.post('/api/upload', {
      ...bearer(accessToken),
      multipart: { file: { name: 'cover.png', mimeType, buffer: Buffer.from('picture') } },
    });
  const { data } = await (await upload('image/png')).json();
  const picture = await request.get(`/api/images/${data.key}?w=640`);
  expect(picture.headers()['content-type']).toBe('image/png');
  expect(await picture.text()).toBe('picture');
  expect((await upload('text/html')).status()).toBe(400);
});

test('readers see a due post, unless its release is gone: it waits on', async ({ request }) => {
  const { accessToken } = await (await request.post('/api/auth/login', { data: SIGN_IN })).json();
  const scheduledAt = new Date(Date.now() + 1000).toISOString();
  for (const data of [
    { content: 'Пора!', scheduledAt },
    { content: '', attachedReleaseId: 'release-untitled', scheduledAt },
  ]) {
    await request.post('/api/profile/posts/scheduled', { ...bearer(accessToken), data });
  }
  // Happens after the post was scheduled but before it is due, which leaves the post without its
  // release.
  await request.delete('/api/releases/release-untitled', bearer(accessToken));
  await expect.poll(() => Date.now()).toBeGreaterThan(Date.parse(scheduledAt));
  const feed = await request.get('/api/profile/feed', bearer(accessToken));
  expect(await feed.text()).toContain('Пора!');
  const answer = await request.get('/api/profile/posts/scheduled', bearer(accessToken));
  // The post with text has gone to the feed, so the first one still waiting is the one with empty
  // content.
  expect((await answer.json()).data[0]).toMatchObject({ scheduledAt, content: '' });
});

test('a request whose answer is lost has been acted upon, once', async ({ page, service }) => {
  const PATH = '/api/direct/conversations/conversation-sonya/messages';
  // A browser, because it would send again what broke off on a connection that it had kept.
  await page.goto('/api/images/any.jpg');
  // The function runs inside the page and cannot see PATH, so address and options are handed over
  // as arguments. A broken connection becomes null and then undefined, while any answer becomes
  // its text. That is how the checks below tell the two apart.
  const ask = (init: { method?: string; headers?: Record<string, string>; body?: string } = {}) =>
    page.evaluate(
      async ([address, given]) => {
        const token = localStorage.getItem('session.access-token');
        const headers = { ...given.headers, Authorization: `Bearer ${token}` };
        return (await fetch(address, { ...given, headers }).catch(() => null))?.text();
      },
      [PATH, init] as const,
    );
  const write = () =>
    ask({
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ message: 'Один раз' }),
    });
  // Splitting gives one piece more than there are matches: two messages make three pieces, hence
  // the 1 taken off.
  const countWritten = async () => (await ask())!.split('Один раз').length - 1;

  expect(await countWritten()).toBe(0);
  await service.fault(`POST ${PATH}`, { isAnswerLost: true });
  expect(await write()).toBeUndefined();
  expect(await countWritten()).toBe(1);

  // With json given as well, an answer does arrive, the text 'null', and the message is written
  // all the same.
  await service.fault(`POST ${PATH}`, { isAnswerLost: true, json: null });
  expect(await write()).toBe('null');
  expect(await countWritten()).toBe(2);
});
