/*
 * Checks a raw upload to the storage by putting a fake in place of the global XMLHttpRequest,
 * which records the method, headers and body in `sent`.
 */
import { File, Paths } from 'expo-file-system';

import { uploadToStorage } from '@/shared/api/storage-upload';

const sent = { headers: {} as Record<string, string>, method: '', body: new Blob() };

class FakeRequest {
  upload = {};
  status = 200;
  responseText = '';
  onload = () => {};
  open(method: string) {
    sent.method = method;
  }
  setRequestHeader(name: string, value: string) {
    sent.headers[name] = value;
  }
  send(body: Blob) {
    sent.body = body;
    // The answer comes within `send`, so `onload` must have been set before that call.
    this.onload();
  }
}

it('puts the bytes alone, under the type of the ticket and without a token', async () => {
  globalThis.XMLHttpRequest = FakeRequest as never;
  const file = new File(Paths.cache, 'track.wav');
  file.writeSync('abc');
  const contentType = 'audio/wav';

  expect(await uploadToStorage(file, { url: 'https://example.com/a', contentType })).toMatchObject({
    status: 200,
  });
  expect(sent).toMatchObject({ method: 'PUT', headers: { 'Content-Type': contentType } });
  // `toMatchObject` lets further headers pass; the count shows that no Authorization went along.
  expect(Object.keys(sent.headers)).toHaveLength(1);
  // A type of its own would win over a header that is missing.
  expect([sent.body.type, await sent.body.text()]).toEqual(['', 'abc']);
});
