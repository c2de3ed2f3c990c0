/*
 * Checks how notifications fall into day groups and how their times are worded, against a fixed
 * moment.
 */
import {
  formatNotificationTime,
  groupNotificationsByDay,
} from '@/modules/notifications/lib/notification-days';

/**
 * Months count from zero, so this is 30 March 2026, 00:30 local time. Half an hour past midnight
 * separates calendar days from elapsed hours: 23:00 on the 29th is only an hour and a half back,
 * yet belongs to yesterday.
 */
const now = new Date(2026, 2, 30, 0, 30);
const at = (...parts: [number, number, number, number?]) => new Date(...parts).toISOString();

const CASES: [string, string, string][] = [
  ['in the future', at(2026, 2, 31), 'today'],
  ['this day', at(2026, 2, 30), 'today'],
  ['an hour ago, but the evening before', at(2026, 2, 29, 23), 'yesterday'],
  ['six days ago', at(2026, 2, 24, 23), 'week'],
  ['seven days ago', at(2026, 2, 23, 23), 'earlier'],
  ['never', 'soon', 'earlier'],
];

it.each(CASES)('news of %s', (_, createdDate, key) => {
  const notification = { id: '1', type: '', message: '', isRead: false, createdDate };
  expect(groupNotificationsByDay([notification], now)).toMatchObject([{ key }]);
});

it.each([
  ['2026-03-30T00:05:00', '00:05'],
  ['2026-01-02T10:00:00', '2 янв.'],
  ['2025-12-31T10:00:00', '31 дек. 2025 г.'],
  ['soon', ''],
])('the time of %s is "%s"', (createdDate, label) => {
  expect(formatNotificationTime(createdDate, now)).toBe(label);
});
