import { MOSCOW_OFFSET_MS } from '@/shared/lib/moscow-day';
import { formatZonedTime, getZonedWeekday, toZonedIsoDay } from '@/shared/lib/zoned-date';

export type SupportHours = {
  isOnline: boolean;
  /** What the user can expect now. */
  note: string;
  /** The working week on the clock of the device. */
  schedule: string;
};

const HOUR_MS = 60 * 60 * 1000;
const DAY_MS = 24 * HOUR_MS;
const OPENING_MS = 10 * HOUR_MS;
const CLOSING_MS = 19 * HOUR_MS;

const MONDAY = 1;
const FRIDAY = 5;

/** From Sunday on. */
const WEEKDAYS = [
  ['вс', 'в воскресенье'],
  ['пн', 'в понедельник'],
  ['вт', 'во вторник'],
  ['ср', 'в среду'],
  ['чт', 'в четверг'],
  ['пт', 'в пятницу'],
  ['сб', 'в субботу'],
] as const;

/** Support works by the clock of UTC+3, wherever the device is. */
const getWorkday = (moment: number) => new Date(moment + MOSCOW_OFFSET_MS).getUTCDay();

const isWorkday = (moment: number) => getWorkday(moment) >= MONDAY && getWorkday(moment) <= FRIDAY;

/** The beginning of the working day that is on, or of the next one. */
function findWorkday(now: number): number {
  const today = now - ((now + MOSCOW_OFFSET_MS) % DAY_MS);
  let day = now < today + CLOSING_MS ? today : today + DAY_MS;
  while (!isWorkday(day)) day += DAY_MS;
  return day;
}

export function describeSupportHours(date: Date, timeZone?: string): SupportHours {
  const now = date.getTime();
  const day = findWorkday(now);
  const opening = new Date(day + OPENING_MS);
  const isOnline = now >= opening.getTime();

  const showTime = (moment: number) => formatZonedTime(new Date(moment), timeZone);
  const getWeekday = (moment: number) => WEEKDAYS[getZonedWeekday(new Date(moment), timeZone)]!;
  const [opens, closes] = [showTime(day + OPENING_MS), showTime(day + CLOSING_MS)];

  const describeAnswer = () => {
    if (toZonedIsoDay(date, timeZone) === toZonedIsoDay(opening, timeZone)) return 'ответим';
    if (getWorkday(day) === MONDAY) return `ответим ${getWeekday(opening.getTime())[1]}`;
    return 'ответим завтра';
  };

  const monday = opening.getTime() - (getWorkday(day) - MONDAY) * DAY_MS;
  const week = `${getWeekday(monday)[0]}–${getWeekday(monday + (FRIDAY - MONDAY) * DAY_MS)[0]}`;
  return {
    isOnline,
    note: isOnline ? `на связи до ${closes}` : `${describeAnswer()} с ${opens}`,
    schedule: `${week} · ${opens}–${closes}`,
  };
}
