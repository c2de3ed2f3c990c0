/*
 * Checks the texts for days and times against a fixed NOW, and the grouping of messages into runs.
 * For the grouping, draw turns the rows into one line of text, so that a lost heading or a wrong
 * end of a run shows at once.
 */
import {
  describeDay,
  formatClock,
  formatListTime,
  groupIntoRuns,
  type RunMember,
} from '@/modules/messenger/lib/chat-time';

/** Without a zone, so that the text names a moment on the clock of the device. */
const NOW = new Date('2026-01-01T12:00:00');

it.each([
  ['2026-01-01T09:05:00', 'Сегодня', '09:05'],
  ['2025-12-31T23:59:00', 'Вчера', 'Вчера'],
  ['2025-12-30T10:00:00', '30 декабря 2025 г.', '30.12.2025'],
  ['2026-03-05T10:00:00', '5 марта', '5 мар.'],
  ['soon', '', ''],
])('%s is the day %j in a chat and %j in a list', (time, day, listTime) => {
  expect(describeDay(time, NOW)).toBe(day);
  expect(formatListTime(time, NOW)).toBe(listTime);
});

it('the clock has two digits on each side, and nothing for no time', () => {
  expect(formatClock('2026-01-01T00:07:00')).toBe('00:07');
  expect(formatClock('soon')).toBe('');
});

/** Each message as "id", with "[" where a run begins and "]" where it ends; days by their labels. */
function draw(rows: [senderKey: string, createdAt: string][]): string {
  const members = rows.map(([senderKey, createdAt], index): RunMember => ({
    id: `${index}`,
    senderKey,
    createdAt,
  }));
  return groupIntoRuns(members, { describe: (member) => member, now: NOW })
    .map((entry) =>
      entry.kind === 'day'
        ? entry.label
        : `${entry.isFirstInRun ? '[' : ''}${entry.key}${entry.isLastInRun ? ']' : ''}`,
    )
    .join(' ');
}

// Messages 0 and 1 are 4:59 apart and stay together. 2 and 3 are three minutes apart, but midnight
// parts them; 3 and 4 are exactly five minutes apart, which is already too long; 5 has another
// speaker.
it('a run ends with its speaker, its day, and a pause of five minutes', () => {
  expect(
    draw([
      ['one', '2025-12-31T23:52:00'],
      ['one', '2025-12-31T23:56:59'],
      ['one', '2025-12-31T23:58:00'],
      ['one', '2026-01-01T00:01:00'],
      ['one', '2026-01-01T00:06:00'],
      ['other', '2026-01-01T00:07:00'],
    ]),
  ).toBe('Вчера [0 1 2] Сегодня [3] [4] [5]');
});

// An unreadable time has no day and counts as NaN, which is never less than the gap.
it('a message without a readable time stands alone, under no day of its own', () => {
  expect(
    draw([
      ['one', '2026-01-01T09:00:00'],
      ['one', 'soon'],
    ]),
  ).toBe('Сегодня [0] [1]');
});
