import { formatDay, formatIsoDay } from '@/shared/lib/day-format';
import { readDate } from '@/shared/lib/read-date';
import { toZonedIsoDay } from '@/shared/lib/zoned-date';

const TYPE_NAMES: readonly string[] = ['Album', 'Single', 'EP'];
const TYPE_NOTES: readonly string[] = ['альбом', 'сингл', 'EP'];

/** Moments before this year are the server's way of saying that there is none. */
const FIRST_YEAR = 1900;

export const getReleaseTitle = ({ name }: { name?: string | null }): string =>
  name?.trim() || 'Без названия';

export const formatVersion = (version: string | null | undefined): string | null =>
  version?.trim() || null;

type Artists = { mainArtist: string | null; additionalArtist: string | null };

export function formatArtists({ mainArtist, additionalArtist }: Artists): string {
  const guests = additionalArtist?.trim();
  return guests ? `${mainArtist ?? ''} feat. ${guests}` : (mainArtist ?? '');
}

export const getReleaseTypeName = (type: number | null): string | null =>
  (type !== null && TYPE_NAMES[type]) || null;

export const getReleaseTypeNote = (type: number | null): string | null =>
  (type !== null && TYPE_NOTES[type]) || null;

export const joinMeta = (parts: readonly (string | null | undefined)[]): string =>
  parts.filter(Boolean).join(' · ');

const formatReleaseDay = (day: string): string | null =>
  formatIsoDay(day, (date) => formatDay(date, 'brief', 'marked')) || null;

/** A calendar day as it is written, wherever the device is. */
export const formatReleaseDate = (day: string | null | undefined): string | null =>
  day ? formatReleaseDay(day.split('T')[0] ?? '') : null;

/** The calendar day of a moment, in the device's time zone unless another is named. */
export function formatMomentDay(
  moment: string | null | undefined,
  timeZone?: string,
): string | null {
  const instant = readDate(moment);
  if (!instant || instant.getUTCFullYear() < FIRST_YEAR) return null;
  return formatReleaseDay(toZonedIsoDay(instant, timeZone));
}

/** Minutes and seconds, never hours. */
export function formatSeconds(duration: number | null | undefined): string | null {
  if (duration == null || duration < 0) return null;
  const seconds = Math.round(duration);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}
