/*
 * Checks the status line and the working week of support at chosen moments, as devices in several
 * time zones show them.
 */
import { describeSupportHours } from '@/modules/messenger/lib/support-hours';

const MOSCOW = 'Europe/Moscow';

// In Vladivostok 20:00 in Moscow is already 03:00 of the next day, so the opening at 17:00 is not
// "завтра". In Los Angeles 10:00 in Moscow is 23:00 of the day before, which turns the week into
// вс–чт.
it.each([
  ['2025-03-05T09:30', MOSCOW, false, 'ответим с 10:00', 'пн–пт · 10:00–19:00'],
  ['2025-03-05T10:00', MOSCOW, true, 'на связи до 19:00', 'пн–пт · 10:00–19:00'],
  ['2025-03-05T19:00', MOSCOW, false, 'ответим завтра с 10:00', 'пн–пт · 10:00–19:00'],
  ['2025-03-07T19:00', MOSCOW, false, 'ответим в понедельник с 10:00', 'пн–пт · 10:00–19:00'],
  ['2025-03-09T20:00', MOSCOW, false, 'ответим в понедельник с 10:00', 'пн–пт · 10:00–19:00'],
  ['2025-03-10T08:00', MOSCOW, false, 'ответим с 10:00', 'пн–пт · 10:00–19:00'],
  ['2025-03-05T12:00', 'Asia/Yekaterinburg', true, 'на связи до 21:00', 'пн–пт · 12:00–21:00'],
  [
    '2025-03-05T20:00',
    'Asia/Yekaterinburg',
    false,
    'ответим завтра с 12:00',
    'пн–пт · 12:00–21:00',
  ],
  ['2025-03-05T20:00', 'Asia/Vladivostok', false, 'ответим с 17:00', 'пн–пт · 17:00–02:00'],
  ['2025-02-06T21:00', 'America/Los_Angeles', false, 'ответим с 23:00', 'вс–чт · 23:00–08:00'],
  [
    '2025-02-08T12:00',
    'America/Los_Angeles',
    false,
    'ответим в воскресенье с 23:00',
    'вс–чт · 23:00–08:00',
  ],
])('at %s in Moscow, in %s', (time, zone, isOnline, note, schedule) => {
  // The offset pins the moment, whatever zone the tests run in.
  expect(describeSupportHours(new Date(`${time}+03:00`), zone)).toEqual({
    isOnline,
    note,
    schedule,
  });
});
