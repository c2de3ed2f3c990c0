import { EARLIEST_BIRTH_DATE } from '@/modules/verification/lib/verification-constants';
import { toZonedIsoDay } from '@/shared/lib/zoned-date';

/** Puts the dots of DD.MM.YYYY between the digits typed so far. */
export function formatTypedBirthDate(text: string): string {
  const digits = text.replace(/\D/g, '').slice(0, 8);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join('.');
}

/** The ISO day of a typed DD.MM.YYYY, which need not be in the calendar. */
export function parseTypedBirthDate(text: string): string | null {
  const [, day, month, year] = /^(\d{2})\.(\d{2})\.(\d{4})$/.exec(text) ?? [];
  return day ? `${year}-${month}-${day}` : null;
}

/** The calendar day of a moment where the device is. */
export const toLocalIsoDay = (date: Date): string => toZonedIsoDay(date);

/** Whether an ISO day is in the calendar, and somebody alive may have been born on it. */
export function isBirthDateAllowed(day: string, now = new Date()): boolean {
  const [, year, month, date] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(day) ?? [];
  if (!year || day < EARLIEST_BIRTH_DATE || day > toLocalIsoDay(now)) return false;
  // A day that no calendar has rolls over into the next month.
  const meant = new Date(Date.UTC(Number(year), Number(month) - 1, Number(date)));
  return meant.toISOString().startsWith(day);
}
