import { formatDate } from '@/shared/lib/read-date';

const list = (names: string) => names.split(' ');

/** After the number of a day. By hand: the formats of phones differ, and are slow in long lists. */
const MONTHS = {
  full: list('января февраля марта апреля мая июня июля августа сентября октября ноября декабря'),
  short: list('янв. февр. мар. апр. мая июн. июл. авг. сент. окт. нояб. дек.'),
  brief: list('янв фев мар апр мая июн июл авг сен окт ноя дек'),
};

/** By itself. */
const MONTH_NAMES = {
  full: list('Январь Февраль Март Апрель Май Июнь Июль Август Сентябрь Октябрь Ноябрь Декабрь'),
  brief: list('янв февр март апр май июнь июль авг сент окт нояб дек'),
};

export const getMonthName = (date: Date, length: keyof typeof MONTH_NAMES): string =>
  MONTH_NAMES[length][date.getMonth()]!;

/** "Август 2026" */
export const formatMonth = (date: Date): string =>
  `${getMonthName(date, 'full')} ${date.getFullYear()}`;

/** "2026", or "2026 г." */
type YearForm = 'plain' | 'marked';

/** "1 авг.", or "1 августа 2026 г.", by the calendar of the device. */
export function formatDay(date: Date, month: keyof typeof MONTHS, year?: YearForm): string {
  const day = `${date.getDate()} ${MONTHS[month][date.getMonth()]}`;
  if (!year) return day;
  return `${day} ${date.getFullYear()}${year === 'marked' ? ' г.' : ''}`;
}

/** "августа 2026", as after "с". */
export const formatSinceMonth = (date: Date): string =>
  `${MONTHS.full[date.getMonth()]} ${date.getFullYear()}`;

/** With its year when it isn't this one. */
export const formatNearDay = (
  date: Date,
  now: Date,
  month: keyof typeof MONTHS,
  year: YearForm,
): string => formatDay(date, month, date.getFullYear() === now.getFullYear() ? undefined : year);

/**
 * A calendar day such as "2026-08-01", wherever the device is; empty when it can't be read. By its
 * noon: where clocks change at midnight, a phone takes the first hour for the day before.
 */
export const formatIsoDay = (day: string, format: (date: Date) => string): string =>
  formatDate(`${day}T12:00`, format);

/** "Сегодня" or "Вчера" by the calendar of the device, null for any other day. */
export function getRecentDay(date: Date, now: Date): string | null {
  const day = date.toDateString();
  if (day === now.toDateString()) return 'Сегодня';
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  return day === yesterday.toDateString() ? 'Вчера' : null;
}
