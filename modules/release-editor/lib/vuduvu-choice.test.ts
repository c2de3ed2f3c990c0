/*
 * Checks that the sync sends a choice only when it differs from the loaded release or from what
 * was sent last, with the endpoint mocked so that its calls can be counted.
 */
import { createVuduvuSync } from '@/modules/release-editor/lib/vuduvu-choice';
import { releaseSetPublishOnVuduvu } from '@/shared/api/generated/endpoints/release/release';

jest.mock('@/shared/api/generated/endpoints/release/release', () => ({
  releaseSetPublishOnVuduvu: jest.fn(async () => ({})),
}));

test('a choice taken back after a lost answer is sent again, an unchanged one never', async () => {
  const send = jest.mocked(releaseSetPublishOnVuduvu);
  const sync = createVuduvuSync();
  const loaded = { releaseId: 'r1', publishOnVuduvu: true };

  await sync(loaded, true);
  expect(send).not.toHaveBeenCalled();

  // The refused call still leaves false as the last choice sent, so true goes out next although it
  // equals the loaded value; the second true then matches both.
  send.mockRejectedValueOnce(new Error('lost'));
  await expect(sync(loaded, false)).rejects.toThrow('lost');
  await sync(loaded, true);
  await sync(loaded, true);
  expect(send.mock.calls.map(([, choice]) => choice)).toEqual([
    { publish: false },
    { publish: true },
  ]);
});
