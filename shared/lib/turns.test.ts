/*
 * Checks the queue with three jobs asked for at once: one that fails, one that never ends and one
 * that waits behind both.
 */
import { createTurns } from '@/shared/lib/turns';

it('runs one job after another, also after a failure, and waits for none without end', async () => {
  jest.useFakeTimers();
  const takeTurn = createTurns(1000);
  const begun: string[] = [];
  const begin = (name: string, job: Promise<void>) =>
    takeTurn(() => {
      begun.push(name);
      return job;
    }).catch(() => undefined);

  let fail = () => {};
  void begin('first', new Promise((_, reject) => (fail = reject)));
  void begin('silent', new Promise(() => {}));
  const last = begin('last', Promise.resolve());
  await jest.advanceTimersByTimeAsync(500);
  expect(begun).toEqual(['first']);
  fail();
  // The limit runs from a job's own start, here at 500 ms: at 1400 ms `silent` still holds its
  // turn, at 1500 ms it gives way.
  await jest.advanceTimersByTimeAsync(900);
  expect(begun).toEqual(['first', 'silent']);
  await jest.advanceTimersByTimeAsync(100);
  await last;
  expect(begun).toEqual(['first', 'silent', 'last']);
  jest.useRealTimers();
});
