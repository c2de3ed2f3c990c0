/*
 * Pins down which ids taken from a link pass for a chat's id and which do not.
 */
import { isChatId } from '@/modules/messenger/lib/chat-id';

it.each([
  ['conversation-42', true],
  ['a.b', true],
  [undefined, false],
  ['', false],
  ['..', false],
  ['../profile', false],
  ['1?page=2', false],
  ['1%2F2', false],
])('%s', (id, isId) => {
  expect(isChatId(id)).toBe(isId);
});
