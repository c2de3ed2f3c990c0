/*
 * Feeds `checkCover` prepared upload responses and checks which ones it passes on and which it
 * turns into an error with a status and a message.
 */
import { File, Paths } from 'expo-file-system';

import { checkCover, COVER_CHECK_FAILURE } from '@/modules/release-editor/lib/cover-image';

const upload = jest.spyOn(File.prototype, 'upload');

const check = (status: number, body: object) => {
  upload.mockResolvedValueOnce({ status, body: JSON.stringify(body), headers: {} });
  return checkCover(new File(Paths.cache, 'cover.jpg').uri);
};

const measurement = { size_bytes: 1048576, format: 'jpeg', width: 2000, height: 2000 };
const stored = { imageKey: 'key', results: [], measurement };

it('passes on what the server measured', async () => {
  expect(await check(200, { data: stored })).toEqual(stored);
});

// A 200 with a malformed result or measurement still fails and keeps its status. The 413's English
// message gives way to the general one, while the 422's own message gets through.
it.each([
  [200, { data: { ...stored, results: ['ok'] } }, COVER_CHECK_FAILURE],
  [200, { data: { ...stored, measurement: { format: 'jpeg' } } }, COVER_CHECK_FAILURE],
  [413, { message: 'Payload too large' }, COVER_CHECK_FAILURE],
  [422, { message: 'Обложка меньше 2000 px' }, 'Обложка меньше 2000 px'],
])('takes the answer %d %j for a failure', async (status, body, message) => {
  await expect(check(status, body)).rejects.toMatchObject({ status, message });
});
