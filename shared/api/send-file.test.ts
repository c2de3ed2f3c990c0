/*
 * Runs uploads on fake timers against a stubbed `File.upload` that settles only through its abort
 * signal, so a failure comes from a limit that ran out or from the caller. The stub keeps the
 * options of the latest upload, through which the tests report progress in place of the platform.
 */
import { File, Paths, type UploadOptions } from 'expo-file-system';

import { createNetworkFailure } from '@/shared/api/http-client';
import { sendFile, UnansweredUploadError, UPLOAD_SILENCE_LIMIT_MS } from '@/shared/api/send-file';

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
  // Catching at once keeps a rejection from counting as unhandled while the timers move.
  const onFailure = jest.fn();
  upload.catch(onFailure);
  return onFailure;
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('lets an upload last as long as it moves, and ends one that has fallen silent', async () => {
  const onProgress = jest.fn();
  const onFailure = watchFailure(sendFile(file, URL, { onProgress }));
  for (let bytesSent = 1; bytesSent <= 9; bytesSent += 1) {
    // Each round is silent for 59 of the 60 seconds allowed, so nine rounds last 531 seconds
    // without a failure.
    await jest.advanceTimersByTimeAsync(UPLOAD_SILENCE_LIMIT_MS - 1000);
    options.onProgress?.({ bytesSent, totalBytes: 10 });
  }
  expect(onProgress).toHaveBeenLastCalledWith(0.9, 9);
  expect(onFailure).not.toHaveBeenCalled();

  await jest.advanceTimersByTimeAsync(UPLOAD_SILENCE_LIMIT_MS);
  expect(onFailure).toHaveBeenCalledWith(createNetworkFailure());
});

it('lets a file wait for its turn, or for a cloud to bring it', async () => {
  const cloudFile = new File('content://cloud.storage/document/1');
  const onCloudFailure = jest.fn();
  // Four of these and the file below fill the five turns. They never end, so they hold their turns
  // in later tests too.
  for (let count = 0; count < 4; count += 1) sendFile(cloudFile, URL, {}).catch(onCloudFailure);
  watchFailure(sendFile(file, URL, {}));
  // Taken now, because the sixth upload replaces `options`.
  const { onProgress: keepMoving } = options;
  const onSixthFailure = watchFailure(sendFile(file, URL, {}));
  for (let bytesSent = 1; bytesSent <= 9; bytesSent += 1) {
    keepMoving?.({ bytesSent, totalBytes: 10 });
    await jest.advanceTimersByTimeAsync(UPLOAD_SILENCE_LIMIT_MS - 1000);
  }
  expect(onSixthFailure).not.toHaveBeenCalled();

  // The fifth must fail and free its turn before the sixth's own silence counts, hence twice the
  // limit.
  await jest.advanceTimersByTimeAsync(2 * UPLOAD_SILENCE_LIMIT_MS);
  expect(onSixthFailure).toHaveBeenCalledWith(createNetworkFailure());
  expect(onCloudFailure).not.toHaveBeenCalled();
});

it('gives the server the time of the caller once the last byte is out', async () => {
  const answerLimitMs = 300000;
  const onFailure = watchFailure(sendFile(file, URL, { answerLimitMs }));
  options.onProgress?.({ bytesSent: 10, totalBytes: 10 });
  await jest.advanceTimersByTimeAsync(answerLimitMs - 1000);
  expect(onFailure).not.toHaveBeenCalled();

  await jest.advanceTimersByTimeAsync(1000);
  expect(onFailure.mock.calls[0]?.[0]).toBeInstanceOf(UnansweredUploadError);
});

it('hands on the abort of whoever stopped it', async () => {
  const controller = new AbortController();
  const upload = sendFile(file, URL, { signal: controller.signal });
  controller.abort();
  await expect(upload).rejects.toThrow('Stopped');
});
