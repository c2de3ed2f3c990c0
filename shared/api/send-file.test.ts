import { File, Paths, type UploadOptions } from 'expo-file-system';

import { isNetworkFailure } from '@/shared/api/http-client';
import { sendFile, UPLOAD_SILENCE_LIMIT_MS } from '@/shared/api/send-file';

const file = new File(Paths.cache, 'track.wav');
const URL = 'https://example.com/upload';

let options: UploadOptions = {};

/** An upload that ends only when it is stopped. */
jest.spyOn(File.prototype, 'upload').mockImplementation((_, given = {}) => {
  options = given;
  return new Promise((_resolve, reject) =>
    given.signal?.addEventListener('abort', () => reject(new Error('Stopped'))),
  );
});

const watchFailure = (upload: Promise<unknown>) => {
  const onFailure = jest.fn();
  upload.catch(onFailure);
  return onFailure;
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('lets an upload last as long as it moves, and ends one that has fallen silent', async () => {
  const onProgress = jest.fn();
  const onFailure = watchFailure(sendFile(file, URL, { onProgress }));
  for (let bytesSent = 1; bytesSent <= 10; bytesSent += 1) {
    await jest.advanceTimersByTimeAsync(UPLOAD_SILENCE_LIMIT_MS - 1);
    options.onProgress?.({ bytesSent, totalBytes: 10 });
  }
  expect(onProgress).toHaveBeenLastCalledWith(1, 10);
  expect(onFailure).not.toHaveBeenCalled();

  await jest.advanceTimersByTimeAsync(UPLOAD_SILENCE_LIMIT_MS);
  expect(isNetworkFailure(onFailure.mock.calls[0]?.[0])).toBe(true);
});

it('hands on the abort of whoever stopped it', async () => {
  const controller = new AbortController();
  const upload = sendFile(file, URL, { signal: controller.signal });
  controller.abort();
  await expect(upload).rejects.toThrow('Stopped');
});
