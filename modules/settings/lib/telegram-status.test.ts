/*
 * Runs raw answers through toTelegramStatus and describeLink in turn: a date that can't be read is
 * dropped from the text, and only an explicit botStarted of false asks for a bot start.
 */
import { describeLink, toTelegramStatus } from '@/modules/settings/lib/telegram-status';

const LINKED = { isLinked: true, telegramUsername: 'leya', linkedAt: '2024-03-05T12:00:00Z' };

it.each([
  [LINKED, '@leya · подключён 5 марта 2024', false],
  [{ ...LINKED, botStarted: false }, '@leya · подключён 5 марта 2024', true],
  [{ ...LINKED, linkedAt: 'yesterday' }, '@leya · подключён', false],
  [{ isLinked: true }, 'подключён', false],
])('describes the link of %j', (data, text, needsBotStart) => {
  const status = toTelegramStatus({ success: true, data });
  expect(describeLink(status)).toBe(text);
  expect(status.needsBotStart).toBe(needsBotStart);
});
