/*
 * Runs jobs against a mocked keep-awake module, with `awake` holding the tags that are active.
 * Overlapping jobs must not release each other, and a refused request must not fail the job.
 */
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

import { doLongWork } from '@/shared/lib/long-work';

jest.mock('expo-keep-awake');

const awake = new Set<string | undefined>();

it('lets the screen sleep after the last job, even one that ended before it was awake', async () => {
  // Takes longer than the short job: a release that didn't wait for it would find no tag yet, and
  // the tag set later would stay.
  jest.mocked(activateKeepAwakeAsync).mockImplementation(async (tag) => {
    await new Promise((resolve) => setTimeout(resolve, 10));
    awake.add(tag);
  });
  jest.mocked(deactivateKeepAwake).mockImplementation(async (tag) => {
    awake.delete(tag);
  });
  let endLong = () => {};
  const long = doLongWork(() => new Promise<void>((resolve) => (endLong = resolve)));
  await doLongWork(async () => 'short');
  await new Promise((resolve) => setTimeout(resolve, 30));
  expect(awake.size).toBe(1);

  endLong();
  await long;
  // The release isn't awaited by the job, so it gets one more turn.
  await new Promise((resolve) => setTimeout(resolve));
  expect(awake.size).toBe(0);
});

it('works where the screen cannot be kept awake', async () => {
  jest.mocked(activateKeepAwakeAsync).mockRejectedValue(new Error('Not allowed'));
  await expect(doLongWork(async () => 'done')).resolves.toBe('done');
});
