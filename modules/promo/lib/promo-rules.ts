/*
 * Holds the limits, labels and pure functions behind the promo screens and the pitching form.
 * Values from the server become texts to show, with a fallback or null where a value is absent or
 * unknown. Placements of several releases are merged into one sorted list, and a draft is checked
 * for what it still lacks. Nothing here keeps state, so the functions can be called in any order.
 */
import { formatVersion } from '@/modules/releases/lib/release-format';
import type {
  PlaylistPlacement,
  PromoPitching,
  PromoRelease,
} from '@/shared/api/generated/endpoints/promo/promo';
import { formatDay, formatIsoDay } from '@/shared/lib/day-format';
import { MEGABYTE } from '@/shared/lib/format-megabytes';
import { getPhotoProblem, type PhotoRules } from '@/shared/lib/photo-rules';
import { formatDate } from '@/shared/lib/read-date';

export const PITCHING_TEXT_MAX = 300;
/**
 * Counts the photos in the form, failed ones included: with five there, the picker isn't opened
 * for a sixth.
 */
export const PITCHING_PHOTOS_MAX = 5;

const PITCHING_PHOTO_RULES: PhotoRules = {
  mimeTypes: ['image/jpeg', 'image/png', 'image/webp'],
  maxBytes: 15 * MEGABYTE,
  tooLargeMessage: 'Больше 15 МБ',
  notImageMessage: 'Нужен JPG, PNG или WebP',
};

/**
 * Taken from the generated type, so a platform added there fails to compile until PLATFORM_LABELS
 * has a name for it. PLATFORM_ORDER, a plain array, gets no such check.
 */
export type PlaylistPlatform = PlaylistPlacement['platform'];

/** The service's own showcase comes first. */
export const PLATFORM_ORDER: readonly PlaylistPlatform[] = [
  'vuduvu',
  'yandex',
  'vk',
  'zvooq',
  'spotify',
  'mts',
];

export const PLATFORM_LABELS: Record<PlaylistPlatform, string> = {
  vuduvu: 'Dorudi',
  yandex: 'Яндекс Музыка',
  vk: 'VK Музыка',
  zvooq: 'Звук',
  spotify: 'Spotify',
  mts: 'МТС Музыка',
};

/**
 * With satisfies, a status of the generated type that has no label here is a compile error.
 */
export const PITCHING_STATUS_LABELS = {
  pending: 'Отправлено на питчинг',
  approved: 'Питчинг одобрен',
  rejected: 'Питчинг отклонён',
} satisfies Record<PromoPitching['status'], string>;

/** A release was sent, whatever the server makes of it that the app doesn't know yet. */
export const getPitchingStatusLabel = (status: PromoPitching['status']): string =>
  PITCHING_STATUS_LABELS[status] ?? PITCHING_STATUS_LABELS.pending;

/**
 * The keys have to be in lower case, because releaseTypeLabel lowers the type before it looks it
 * up.
 */
const TYPE_LABELS = new Map([
  ['single', 'Сингл'],
  ['ep', 'EP'],
  ['album', 'Альбом'],
]);

export const getPitchingPhotoProblem = (photo: {
  mimeType: string;
  size: number | null;
}): string | null => getPhotoProblem(photo, PITCHING_PHOTO_RULES);

/**
 * 'EP' is looked up as 'ep'. An absent type becomes an empty string, which has no entry and so
 * ends in the general word, as an unknown type does.
 */
export const releaseTypeLabel = (type: string | null | undefined): string =>
  TYPE_LABELS.get(type?.toLowerCase() ?? '') ?? 'Релиз';

/**
 * The brackets depend on the formatted version, not on the raw one: 'Remix' gives "Лето (Remix)",
 * while null or an empty version leaves the bare name.
 */
export function withVersion(name: string, version: string | null): string {
  const shownVersion = formatVersion(version);
  return shownVersion ? `${name} (${shownVersion})` : name;
}

/** The day as it is written, wherever the device is. */
export const formatPromoReleaseDate = (day: string | null): string | null =>
  formatIsoDay(day ?? '', (date) => formatDay(date, 'full', 'plain')) || null;

/** The calendar day of a moment on the device. */
export const formatDayMonth = (moment: string | null): string | null =>
  formatDate(moment, (date) => formatDay(date, 'full')) || null;

/**
 * Carries its release along, since a flat list no longer tells which release a placement came
 * from.
 */
export type PlaylistItem = PlaylistPlacement & { release: PromoRelease };

/**
 * A later criterion counts only when the earlier ones give 0. A platform missing from
 * PLATFORM_ORDER has index -1 and comes before the first one, at 0. Unknown followers count as -1,
 * below a playlist with 0, and an unknown position goes last. For example, with equal platforms
 * and 5 followers each, positions 0, 3 and null stay in that order. The sort is stable, so full
 * ties keep the order of the input.
 */
const compareItems = (one: PlaylistItem, other: PlaylistItem): number =>
  PLATFORM_ORDER.indexOf(one.platform) - PLATFORM_ORDER.indexOf(other.platform) ||
  (other.followers ?? -1) - (one.followers ?? -1) ||
  (one.position ?? Number.MAX_SAFE_INTEGER) - (other.position ?? Number.MAX_SAFE_INTEGER);

/** The placements of all these releases: by platform, then the most followed playlists first. */
export const collectPlaylistItems = (releases: readonly PromoRelease[]): PlaylistItem[] =>
  releases
    .flatMap((release) => release.playlists.map((placement) => ({ ...placement, release })))
    .sort(compareItems);

type PitchingDraft = { trackId: string; description: string; bio: string; photoCount: number };

/** In the accusative, to follow "Осталось: ". */
export function listMissingPitchingFields({
  trackId,
  description,
  bio,
  photoCount,
}: PitchingDraft): string[] {
  // The names come in the order of the checks, and an empty list means that the draft is complete.
  // Text made of spaces or line breaks counts as missing.
  const missing = [];
  if (!trackId) missing.push('ключевой трек');
  if (!description.trim()) missing.push('описание трека');
  if (!bio.trim()) missing.push('биографию');
  if (photoCount === 0) missing.push('фото');
  return missing;
}
