/*
 * Turns server records into the short texts and cover keys that cards show. Missing or blank
 * values fall through to the next candidate, and times that can't be read still give a usable
 * text. The functions hold no state; the current time is handed in.
 */
import type { BonusTask } from '@/shared/api/generated/endpoints/bonus-tasks/bonus-tasks';
import type { ChartTrack } from '@/shared/api/generated/endpoints/showcase/showcase';
import type { ImageRef } from '@/shared/api/image-url';
import { formatDay } from '@/shared/lib/day-format';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { formatDate } from '@/shared/lib/read-date';

const SPOKEN_TEXT_LIMIT = 200;
const VIEWS_SHOWN_FROM = 20;
const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

export const formatCardDate = (time: string): string =>
  formatDate(time, (date) => formatDay(date, 'short'));

type Person = {
  displayName?: string | null;
  pseudonym?: string | null;
};

/**
 * Takes any value, so that a name that is missing or no string counts as blank and the next one is
 * tried.
 */
const readName = (name: unknown): string => (typeof name === 'string' ? name.trim() : '');

export const getAuthorName = ({ displayName, pseudonym }: Person): string =>
  readName(displayName) || readName(pseudonym) || 'Пользователь';

/** Long posts are read aloud up to a point; an emoji counts as one character. */
export function shortenSpokenText(text: string): string {
  // Spreading splits by code points, so a cut never halves a surrogate pair.
  const characters = [...text];
  if (characters.length <= SPOKEN_TEXT_LIMIT) return text;
  return `${characters.slice(0, SPOKEN_TEXT_LIMIT).join('').trimEnd()}…`;
}

export const formatPoints = (points: number): string =>
  pluralizeRu(points, ['балл', 'балла', 'баллов']);

export const isViewsCountShown = (count: number): boolean => count >= VIEWS_SHOWN_FROM;

/**
 * The track's own picture comes before that of its release, and the thumbnail before the full
 * image. Empty keys are skipped like missing ones.
 */
export const getTrackCoverKey = ({
  imageThumbKey,
  imageKey,
  release,
}: Pick<ChartTrack, 'imageThumbKey' | 'imageKey' | 'release'>): ImageRef | null =>
  imageThumbKey || imageKey || release?.imageThumbKey || release?.imageKey || null;

function describeWait(remainingMs: number): string {
  // Also a time that can't be read.
  if (!(remainingMs > 0)) return 'скоро';
  // Rounding down keeps 119 minutes at 1 hour; below an hour, rounding up keeps the last seconds
  // from reading as 0 minutes.
  if (remainingMs >= HOUR_MS) return `через ${Math.floor(remainingMs / HOUR_MS)} ч`;
  return `через ${Math.ceil(remainingMs / MINUTE_MS)} мин`;
}

export function describeTaskHint(
  {
    availableAt,
    claimable,
    description,
  }: Pick<BonusTask, 'availableAt' | 'claimable' | 'description'>,
  now: number,
): string {
  // Without a next time the task is open now or still to be done. With one, `claimable` and the
  // description are not looked at.
  if (!availableAt) return claimable ? 'Можно забрать' : description;
  return `Получено, снова ${describeWait(Date.parse(availableAt) - now)}`;
}
