/** What a badge says to a screen reader; null where there is none. */
export const describeUnread = (count: number): string | null =>
  count > 0 ? `непрочитанных: ${count}` : null;
