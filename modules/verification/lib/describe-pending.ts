/*
 * Writes the text for an application that waits, with the day of filing in front if there is one.
 */
import { formatDate } from '@/shared/lib/read-date';

export function describePending(filedAt: string | null | undefined): string {
  const day = formatDate(filedAt, (date) => date.toLocaleDateString('ru-RU'));
  // An unreadable moment has to come back as '' here: `&&` puts a falsy day itself into the text,
  // so null would be printed as "null".
  return `${day && `Подана ${day}. `}Администраторы получили уведомление о новой заявке`;
}
