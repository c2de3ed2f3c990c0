/*
 * Scripts the server through spies on `File.prototype.upload` and `fetch`, so that uploads and
 * renewals can be counted apart. An upload carries the access token held in memory; a 401 leads to
 * one renewal through `fetch` and, if that succeeds, to one more upload. Other statuses come back
 * as results, while an upload without an answer rejects.
 */
import { File, Paths, type UploadResult } from 'expo-file-system';

import { isNetworkFailure } from '@/shared/api/http-client';
import { clearSessionTokens, saveSessionTokens } from '@/shared/api/session-tokens';
import { parseUploadBody, uploadWithSession } from '@/shared/api/session-upload';

const file = new File(Paths.cache, 'photo.jpg');
const REQUEST = {
  url: 'https://example.com/upload',
  httpMethod: 'POST',
  fieldName: 'file',
  mimeType: 'image/jpeg',
} as const;

const upload = jest.spyOn(File.prototype, 'upload');
const refresh = jest.spyOn(globalThis, 'fetch');

const answer = (status: number, body = ''): UploadResult => ({ status, body, headers: {} });

/**
 * Lists the token of each upload in order of sending; the headers are in the second argument of
 * `upload`.
 */
const listTokens = () => upload.mock.calls.map(([, options]) => options?.headers?.Authorization);

beforeEach(async () => {
  upload.mockReset();
  // The reset also drops what an earlier test scripted, such as the failing renewal. The answer
  // has no refresh token, so the one saved below stays in force.
  refresh.mockReset().mockImplementation(async () => Response.json({ accessToken: 'new' }));
  // Saved anew because a renewal in an earlier test leaves 'new' in memory.
  await saveSessionTokens({ accessToken: 'old', refreshToken: 'refresh' });
});

it('renews the session once on a 401 and sends the file anew with the new token', async () => {
  const onProgress = jest.fn();
  upload
    .mockImplementationOnce(async (_, options) => {
      // All 9 bytes are out before the refusal, so progress has reached 1 when the file must be
      // sent again.
      options?.onProgress?.({ bytesSent: 9, totalBytes: 9 });
      return answer(401);
    })
    .mockResolvedValueOnce(answer(200, '{}'));

  const sending = uploadWithSession(file, { ...REQUEST, onProgress });
  expect(await sending).toMatchObject({ status: 200, body: '{}' });
  // Each sending begins by reporting zero; the second upload reports nothing itself, so its zero
  // comes last.
  expect(onProgress.mock.calls).toEqual([
    [0, 0],
    [1, 9],
    [0, 0],
  ]);
  expect(listTokens()).toEqual(['Bearer old', 'Bearer new']);
  expect(refresh).toHaveBeenCalledTimes(1);
});

it('takes the second 401 as the answer', async () => {
  upload.mockResolvedValue(answer(401));

  expect(await uploadWithSession(file, REQUEST)).toMatchObject({ status: 401 });
  expect(upload).toHaveBeenCalledTimes(2);
  expect(refresh).toHaveBeenCalledTimes(1);
});

it('does not send again when the session was not renewed', async () => {
  upload.mockResolvedValue(answer(401));
  refresh.mockImplementation(async () => new Response(null, { status: 500 }));

  expect(await uploadWithSession(file, REQUEST)).toMatchObject({ status: 401 });
  expect(upload).toHaveBeenCalledTimes(1);
});

it('shares one renewal between uploads refused together', async () => {
  // Answers by token and not by order, since the two uploads overlap.
  upload.mockImplementation(async (_, options) =>
    answer(options?.headers?.Authorization === 'Bearer new' ? 200 : 401),
  );

  const results = await Promise.all([
    uploadWithSession(file, REQUEST),
    uploadWithSession(file, REQUEST),
  ]);
  expect(results.map(({ status }) => status)).toEqual([200, 200]);
  // Two refused with the old token and two accepted with the new one.
  expect(upload).toHaveBeenCalledTimes(4);
  expect(refresh).toHaveBeenCalledTimes(1);
});

it('hands back a failure of the server as it came', async () => {
  upload.mockResolvedValue(answer(500, 'Oops'));
  expect(await uploadWithSession(file, REQUEST)).toMatchObject({ status: 500, body: 'Oops' });
});

it('fails as a lost connection when no answer came', async () => {
  upload.mockRejectedValue(new Error('ECONNRESET'));
  const failure = await uploadWithSession(file, REQUEST).catch((error: unknown) => error);
  expect(isNetworkFailure(failure)).toBe(true);
});

it('sends the file without a token, too, and over a header of the caller', async () => {
  await clearSessionTokens();
  upload.mockResolvedValue(answer(200));
  await uploadWithSession(file, { ...REQUEST, headers: { authorization: 'mine', 'X-Kind': 'a' } });

  // The caller's lower-case header has to give way, not travel beside the session's own.
  expect(upload.mock.calls[0]?.[1]?.headers).toEqual({ Authorization: 'Bearer ', 'X-Kind': 'a' });
});

it.each([
  ['', null],
  ['<html></html>', null],
  ['{"data":1}', { data: 1 }],
])('reads the body %j as %j', (text, value) => {
  expect(parseUploadBody(text)).toEqual(value);
});
