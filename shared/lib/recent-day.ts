/** "Сегодня" or "Вчера" by the calendar of the device, null for any other day. */
export function getRecentDay(date: Date, now: Date): string | null {
  const day = date.toDateString();
  if (day === now.toDateString()) return 'Сегодня';
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  return day === yesterday.toDateString() ? 'Вчера' : null;
}
