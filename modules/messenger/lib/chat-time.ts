import { formatDay, formatNearDay, getRecentDay } from '@/shared/lib/day-format';
import { formatDate, readDate } from '@/shared/lib/read-date';
import { twoDigits } from '@/shared/lib/two-digits';

/** What tells to which run a message belongs. */
export type RunMember = {
  id: string;
  /** Names the speaker. */
  senderKey: string;
  createdAt: string;
};

/** A row of a thread: the heading of a day, or a message with its place among those of its speaker. */
export type ThreadEntry<Item> =
  | { kind: 'day'; key: string; label: string }
  | { kind: 'message'; key: string; item: Item; isFirstInRun: boolean; isLastInRun: boolean };

const RUN_GAP_MS = 5 * 60 * 1000;

/** By hand: every message of a thread has one, and the phone's own formats are slow. */
export const formatClock = (timestamp: string | null | undefined): string =>
  formatDate(timestamp, (date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`);

/** "5 марта", with its year when it isn't this one. */
export const formatLongDay = (date: Date, now: Date): string =>
  formatNearDay(date, now, 'full', 'marked');

export const describeDay = (timestamp: string, now = new Date()): string =>
  formatDate(timestamp, (date) => getRecentDay(date, now) ?? formatLongDay(date, now));

/** When a chat was last written in. */
export const formatListTime = (timestamp: string | null | undefined, now = new Date()): string =>
  formatDate(timestamp, (date) => {
    const recentDay = getRecentDay(date, now);
    if (recentDay === 'Сегодня') return formatClock(timestamp);
    if (recentDay) return recentDay;
    if (date.getFullYear() === now.getFullYear()) return formatDay(date, 'short');
    return [twoDigits(date.getDate()), twoDigits(date.getMonth() + 1), date.getFullYear()].join(
      '.',
    );
  });

/** The rows of a thread, whose messages come the oldest first. */
export function groupIntoRuns<Item>(
  items: readonly Item[],
  { describe, now = new Date() }: { describe: (item: Item) => RunMember; now?: Date },
): ThreadEntry<Item>[] {
  const members = items.map((item) => {
    const member = describe(item);
    const date = readDate(member.createdAt);
    return { ...member, time: date?.getTime() ?? NaN, day: date?.toDateString() };
  });

  const isRun = (one: (typeof members)[number] | undefined, other: typeof one) =>
    one !== undefined &&
    other !== undefined &&
    one.senderKey === other.senderKey &&
    one.day === other.day &&
    Math.abs(other.time - one.time) < RUN_GAP_MS;

  return items.flatMap((item, index) => {
    const member = members[index]!;
    const before = members[index - 1];
    const after = members[index + 1];
    const label =
      member.day && member.day !== before?.day ? describeDay(member.createdAt, now) : null;
    return [
      ...(label ? [{ kind: 'day' as const, key: `day-${member.id}`, label }] : []),
      {
        kind: 'message' as const,
        key: member.id,
        item,
        isFirstInRun: !isRun(before, member),
        isLastInRun: !isRun(member, after),
      },
    ];
  });
}
