import { daysAgo } from '@/server/core/dates';
import { randomFrom } from '@/server/core/random';
import { listDeliveries, listPlatformLinks } from '@/server/releases/platforms';
import { getSoundPath } from '@/server/sounds/sounds';
import type {
  Release,
  ReleaseStatus,
  ReleaseTrack,
} from '@/shared/api/generated/endpoints/release/release-records';

type GivenTrack = Partial<ReleaseTrack> & { name: string };

export type GivenRelease = Partial<Omit<Release, 'tracks'>> & {
  /** Names the release, its cover and its tracks in addresses. */
  key: string;
  name: string | null;
  /** How many days ago it was created; its other days follow from that. */
  age: number;
  /** A title is enough for a track. One with the release's name when absent. */
  tracks?: (GivenTrack | string)[];
};

/** From the first draft to the release day. */
const DAYS_TO_RELEASE = 45;

/** How far a release has come by the time it has each status: sent, reviewed, approved, out. */
const STEPS: Record<ReleaseStatus, number> = {
  draft: 0,
  pending_review: 1,
  under_review: 1,
  rejected: 2,
  approved: 3,
  ddex_generated: 3,
  ftp_uploaded: 3,
  failed: 3,
  published: 4,
  updated: 4,
  taken_down: 4,
};

/** Digits that belong to a name for good. */
const makeNumber = (name: string, digits: number) =>
  String(Math.floor(randomFrom(name).between(0, 10 ** digits - 1))).padStart(digits, '0');

function makeTrack(key: string, index: number, artist: string, given: GivenTrack): ReleaseTrack {
  const id = given.id ?? `track-${key}-${index + 1}`;
  const durationSeconds = given.durationSeconds ?? Math.round(randomFrom(id).between(128, 264));
  return {
    id,
    trackNumber: index + 1,
    version: null,
    language: 'release',
    mainArtist: artist,
    additionalArtist: null,
    author: 'Елена Северова',
    composer: 'Елена Северова',
    vocalist: '',
    producer: '',
    remixer: '',
    isrc: null,
    previewStartSec: 20,
    durationSeconds,
    processedAudioFileId: `audio-${id}`,
    audioKey: getSoundPath(id, durationSeconds),
    hasProfanity: false,
    isExplicit: false,
    isDrugReference: false,
    isLive: false,
    isCover: false,
    isRemix: false,
    isInstrumental: false,
    isInstantGratification: false,
    isFocusTrack: false,
    aiUsage: null,
    hasAiArtist: false,
    text: 'Мы пускаем кораблики вниз по весенней воде',
    clipKey: null,
    clipName: null,
    clipCoverKey: null,
    ...given,
  };
}

/** A complete release that came out in its time, but for what is given. */
export function makeRelease({ key, age, tracks, ...given }: GivenRelease): Release {
  const { status = 'published', mainArtist = 'Лея Норд' } = given;
  const step = STEPS[status];
  const isLive = given.isLive ?? (status === 'published' || status === 'updated');
  const songs = (tracks ?? [given.name ?? '']).map((track) =>
    typeof track === 'string' ? { name: track } : track,
  );
  const releaseDay = daysAgo(age - DAYS_TO_RELEASE).slice(0, 10);
  return {
    id: `release-${key}`,
    status,
    isLive,
    changeRequest: null,
    reviewNotes: null,
    type: songs.length > 6 ? 0 : songs.length > 1 ? 2 : 1,
    version: null,
    metadataLanguage: 'ru',
    mainArtist,
    additionalArtist: null,
    copyright: mainArtist,
    upc: step >= 3 ? `4607${makeNumber(key, 9)}` : null,
    genreId: 3,
    subGenreId: 30,
    releaseDate: releaseDay,
    yandexPresaveDate: null,
    vkPresaveDate: null,
    isAiGenerated: false,
    isAiArtwork: false,
    platforms: null,
    publishOnVuduvu: true,
    imageKey: `covers/${key}.jpg`,
    imageThumbKey: `covers/${key}.jpg`,
    videoKey: null,
    videoName: null,
    createdAt: daysAgo(age),
    submittedAt: step >= 1 ? daysAgo(age - 2) : null,
    reviewedAt: step >= 2 ? daysAgo(age - 4) : null,
    approvedAt: step >= 3 ? daysAgo(age - 4) : null,
    publishedAt: step >= 4 ? releaseDay : null,
    platformLinks: isLive ? listPlatformLinks(`release-${key}`) : [],
    platformDeliveries: step >= 4 ? listDeliveries(daysAgo(age - 6), daysAgo(age - 9)) : [],
    ...given,
    tracks: songs.map((song, index) =>
      makeTrack(key, index, mainArtist, {
        isrc: step >= 3 ? `RUA2D26${makeNumber(`${key} ${index}`, 5)}` : null,
        ...song,
      }),
    ),
  };
}
