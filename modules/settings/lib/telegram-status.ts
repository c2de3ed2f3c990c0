import type { ApiEnvelope } from '@/shared/api/envelope';
import type { TelegramStatus } from '@/shared/api/generated/endpoints/telegram/telegram';
import { formatDay } from '@/shared/lib/day-format';
import { formatDate } from '@/shared/lib/read-date';

type StatusAnswer = ApiEnvelope<TelegramStatus>;

/** Whoever linked an older bot still has to start this one; the server says so by false alone. */
export const isWaitingForBotStart = (answer: StatusAnswer | undefined): boolean =>
  answer?.data.botStarted === false;

export const toTelegramStatus = (answer: StatusAnswer) => ({
  isLinked: answer.data.isLinked,
  username: answer.data.telegramUsername ?? null,
  linkedAt: answer.data.linkedAt ?? null,
  needsBotStart: isWaitingForBotStart(answer),
});

/** "5 марта 2024" */
export const formatTelegramLinkedDate = (date: string): string =>
  formatDate(date, (day) => formatDay(day, 'full', 'plain'));

type LinkedStatus = Pick<ReturnType<typeof toTelegramStatus>, 'username' | 'linkedAt'>;

/** "@leya_nord · подключён 5 марта 2024", as far as it is known. */
export function describeLink({ username, linkedAt }: LinkedStatus): string {
  const since = `подключён ${linkedAt ? formatTelegramLinkedDate(linkedAt) : ''}`.trim();
  return username ? `@${username} · ${since}` : since;
}
