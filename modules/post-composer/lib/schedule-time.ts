/*
 * Suggests, checks, changes and words the time at which a post is to appear. Day and clock are
 * edited apart and joined again in the phone's local time, while the limits are measured in
 * elapsed milliseconds.
 */
import { type IsoDay, parseIsoDay, toIsoDay } from '@/modules/release-editor/lib/release-days';
import { formatNearDay } from '@/shared/lib/day-format';
import { twoDigits } from '@/shared/lib/two-digits';

const MINUTE_MS = 60000;
const DAY_MS = 24 * 60 * MINUTE_MS;

export const MAX_SCHEDULE_DAYS = 30;

const DEFAULT_LEAD_MS = 60 * MINUTE_MS;
const DEFAULT_STEP_MS = 5 * MINUTE_MS;

const WEEKDAYS = ['вс', 'пн', 'вт', 'ср', 'чт', 'пт', 'сб'];

/**
 * At least an hour ahead, rounded up to a five-minute step: 12:57:30 gives 13:57:30 and so 14:00,
 * while exactly 12:00 stays at 13:00.
 */
export const getDefaultScheduleTime = (now = new Date()): Date =>
  new Date(Math.ceil((now.getTime() + DEFAULT_LEAD_MS) / DEFAULT_STEP_MS) * DEFAULT_STEP_MS);

/** Why a post can't be published then, as a text to show; null when it can. */
export function getScheduleTimeProblem(time: Date, now = new Date()): string | null {
  const lead = time.getTime() - now.getTime();
  if (lead < MINUTE_MS) return 'Выберите время хотя бы на минуту позже текущего';
  return lead > MAX_SCHEDULE_DAYS * DAY_MS
    ? `Запланировать можно не дальше чем на ${MAX_SCHEDULE_DAYS} дней вперёд`
    : null;
}

/**
 * Whole days only: a clock time on the first or last of them can still fall outside the limits,
 * which getScheduleTimeProblem decides.
 */
export const getScheduleDayBounds = (now = new Date()): { first: IsoDay; last: IsoDay } => ({
  first: toIsoDay(now),
  last: toIsoDay(new Date(now.getTime() + MAX_SCHEDULE_DAYS * DAY_MS)),
});

function joinDayAndClock(day: Date, clock: Date): Date {
  // A copy, because setHours changes the date it is called on and the caller's day must stay as it
  // was.
  const time = new Date(day);
  // Seconds are dropped, so 09:07:59 becomes 09:07:00.
  time.setHours(clock.getHours(), clock.getMinutes(), 0, 0);
  return time;
}

export const moveToDay = (time: Date, day: IsoDay): Date => joinDayAndClock(parseIsoDay(day), time);

export const moveToClockTime = (time: Date, clock: Date): Date => joinDayAndClock(time, clock);

export const formatClockTime = (time: Date): string =>
  `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`;

/** "пт, 23.05.2025" */
export const formatScheduleDay = (time: Date): string =>
  `${WEEKDAYS[time.getDay()]}, ${[
    twoDigits(time.getDate()),
    twoDigits(time.getMonth() + 1),
    time.getFullYear(),
  ].join('.')}`;

/** "23 мая, 14:05", with the year when it is another one. */
export const formatScheduleTime = (time: Date | string, now = new Date()): string => {
  const date = new Date(time);
  return `${formatNearDay(date, now, 'short', 'marked')}, ${formatClockTime(date)}`;
};
