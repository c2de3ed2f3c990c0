/*
 * Checks that the filing date is told only when it can be read, and that otherwise the notice
 * stands alone.
 */
import { describePending } from '@/modules/verification/lib/describe-pending';

const NOTICE = 'Администраторы получили уведомление о новой заявке';

it.each([
  ['2026-03-09T12:00:00Z', `Подана 09.03.2026. ${NOTICE}`],
  ['', NOTICE],
  [null, NOTICE],
  ['вчера', NOTICE],
])('describes an application filed at %j', (filedAt, text) => {
  expect(describePending(filedAt)).toBe(text);
});
