import { twoDigits } from '@/shared/lib/two-digits';

/** The calendar day of an instant in a time zone, by default the device's: "2026-03-09". */
export function toZonedIsoDay(instant: Date, timeZone?: string): string {
  // Not by `Intl`: on a phone that has changed its time zone, dates keep the old one until the next start.
  if (!timeZone) {
    const day = [instant.getMonth() + 1, instant.getDate()].map(twoDigits);
    return [instant.getFullYear(), ...day].join('-');
  }
  const parts = new Intl.DateTimeFormat('en-US', {
    timeZone,
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
  }).formatToParts(instant);
  const read = (type: 'year' | 'month' | 'day') => parts.find((part) => part.type === type)?.value;
  return `${read('year')}-${read('month')}-${read('day')}`;
}

/** From 0 for Sunday to 6 for Saturday. */
export const getZonedWeekday = (instant: Date, timeZone?: string): number =>
  new Date(toZonedIsoDay(instant, timeZone)).getUTCDay();

export const formatZonedTime = (instant: Date, timeZone?: string): string =>
  instant.toLocaleTimeString('ru-RU', { timeZone, hour: '2-digit', minute: '2-digit' });
