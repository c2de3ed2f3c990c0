/*
 * Creates and changes releases from the bodies that the editor sends, and guards when a change is
 * allowed. createRelease and updateRelease share readFields, which checks the required fields and
 * turns them into the form that records hold. The guards and askForReview are separate steps:
 * updateRelease calls none of them.
 */
import { randomUUID } from 'node:crypto';

import { Refusal } from '@/server/core/refusal';
import { makeRelease } from '@/server/releases/make-release';
import type {
  ReleaseCreateBody,
  ReleaseUpdateBody,
} from '@/shared/api/generated/endpoints/release/release-bodies';
import type {
  Release,
  ReleaseStatus,
  ReleaseTypeKey,
} from '@/shared/api/generated/endpoints/release/release-records';

/** In the order of the numbers that records hold. */
export const RELEASE_TYPES: ReleaseTypeKey[] = ['album', 'single', 'ep'];

/**
 * In these statuses a release that isn't live can still be changed.
 */
const BEFORE_REVIEW: ReleaseStatus[] = ['draft', 'pending_review', 'rejected'];

/** Declines a change of what moderators or platforms have taken over. */
export function requireEditable({ status, isLive, changeRequest }: Release): void {
  // A live release is closed by a takedown in any status, or by any change that is being
  // processed. A pending metadata change leaves it open, so it can be edited again while it waits.
  const isOpen = isLive
    ? changeRequest?.type !== 'takedown' && changeRequest?.status !== 'processing'
    : BEFORE_REVIEW.includes(status);
  if (!isOpen) throw new Refusal(409, 'Сейчас этот релиз нельзя изменить');
}

export function requireBeforeReview({ status }: Release): void {
  // Goes by the status alone, unlike requireEditable, which treats live releases apart.
  if (!BEFORE_REVIEW.includes(status)) {
    throw new Refusal(409, 'Видео можно менять, пока модератор не взял релиз в работу');
  }
}

/** The platforms get a change of a live release when a moderator has looked at it. */
export function askForReview(release: Release): void {
  if (release.isLive) {
    // A request that is already there is kept, so an edit never replaces it.
    release.changeRequest ??= { type: 'metadata', status: 'pending', reason: null };
  }
}

/**
 * An empty list gives null, not an empty text. The separator must stay a comma and a space, as
 * listParticipation splits by it.
 */
export const joinNames = (names: string[]): string | null => names.join(', ') || null;

function readFields(body: ReleaseCreateBody | ReleaseUpdateBody): Partial<Release> {
  // A name of spaces alone is refused, but an accepted one is kept as sent, untrimmed.
  if (!body.name?.trim() || !body.genreId || !body.releaseDate) {
    throw new Refusal(400, 'Укажите название, жанр и дату релиза');
  }
  return {
    name: body.name,
    version: body.version ?? null,
    metadataLanguage: body.metadataLanguage,
    mainArtist: joinNames(body.mainArtists) ?? '',
    additionalArtist: joinNames(body.additionalArtists),
    copyright: body.copyright,
    upc: body.upc ?? null,
    genreId: body.genreId,
    subGenreId: body.subGenreId,
    releaseDate: body.releaseDate,
    type: RELEASE_TYPES.indexOf(body.type) as Release['type'],
    isAiGenerated: body.isAiGenerated,
    isAiArtwork: body.isAiArtwork,
  };
}

/**
 * Holds only the fields that were sent. For a presave date, undefined leaves the old one and null
 * clears it; an empty list of platforms counts as sent.
 */
const readDelivery = ({
  platforms,
  yandexPresaveDate,
  vkPresaveDate,
}: ReleaseUpdateBody): Partial<Release> => ({
  ...(platforms && { platforms }),
  ...(yandexPresaveDate !== undefined && { yandexPresaveDate }),
  ...(vkPresaveDate !== undefined && { vkPresaveDate }),
});

/**
 * The order of the spreads matters: the fields from the body have to override the defaults of
 * makeRelease.
 */
export const createRelease = (body: ReleaseCreateBody): Release => ({
  ...makeRelease({
    key: randomUUID(),
    name: body.name,
    age: 0,
    status: 'draft',
    imageKey: null,
    imageThumbKey: null,
    tracks: [],
  }),
  ...readFields(body),
  platforms: body.platforms,
  yandexPresaveDate: body.yandexPresaveDate,
  vkPresaveDate: body.vkPresaveDate,
  publishOnVuduvu: body.publishOnVuduvu,
});

export function updateRelease(release: Release, body: ReleaseUpdateBody): void {
  const delivery = readDelivery(body);
  // Any delivery field in the body is enough for a refusal, even if its value is the same as
  // before.
  if (release.isLive && Object.keys(delivery).length > 0) {
    throw new Refusal(409, 'Площадки выпущенного релиза изменить нельзя');
  }
  // readFields runs before anything is assigned, so a refused body leaves the release as it was.
  Object.assign(release, readFields(body), delivery);
}
