/*
 * Shows a person what came of their approved releases outside of the app, and takes new pitchings.
 * Both endpoints go through listPromoReleases, which checks the tariff, filters the catalogue and
 * joins each release with its pitching and placements from the personal slice. A submitted
 * pitching is put into that same slice, so the next overview has it.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get, post } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice } from '@/server/core/slices';
import { getTariff } from '@/server/payments/tariffs';
import type { Person } from '@/server/people/person';
import { seedPromo } from '@/server/promo/seed-promo';
import { getCatalogue } from '@/server/releases/catalogue';
import type * as PromoFamily from '@/shared/api/generated/endpoints/promo/promo';
import type {
  Release,
  ReleaseStatus,
} from '@/shared/api/generated/endpoints/release/release-records';

/** What came of a person's releases outside of the app. */
export type Promo = {
  /** By the ids of the releases that were sent. */
  pitchings: Map<string, PromoFamily.PromoPitching>;
  placements: PromoFamily.PlaylistPlacement[];
  playlistsUpdatedAt: string | null;
};

const getPromo = createPersonalSlice<Promo>(
  () => ({ pitchings: new Map(), placements: [], playlistsUpdatedAt: null }),
  { artist: (artist) => seedPromo(getCatalogue(artist).releases) },
);

/**
 * Only releases in one of these statuses are listed, and so only they can be pitched.
 */
const APPROVED: ReleaseStatus[] = [
  'approved',
  'ddex_generated',
  'ftp_uploaded',
  'published',
  'updated',
];

/**
 * Indexed by the number in a release's type: 0 is Album, 1 is Single, 2 is EP. It has to keep the
 * order of RELEASE_TYPES, by which that number is written.
 */
const TYPES = ['Album', 'Single', 'EP'];

const TEXT_MAX = 300;
const PHOTOS_MAX = 5;

/**
 * The text isn't trimmed: 300 characters pass, 301 don't.
 */
const isFilled = (text: string) => text.length > 0 && text.length <= TEXT_MAX;

function toPromoRelease(
  { id, name, version, type, mainArtist, releaseDate, imageKey, tracks }: Release,
  { pitchings, placements }: Promo,
): PromoFamily.PromoRelease {
  // A pitching is found by the release's id, but placements by their tracks: a release gets each
  // placement whose trackId is among its own tracks.
  return {
    id,
    name: name ?? '',
    version,
    type: TYPES[type]!,
    mainArtist,
    releaseDate,
    imageKey,
    tracks: tracks.map((track) => ({
      id: track.id,
      name: track.name,
      version: track.version,
      mainArtist: track.mainArtist ?? mainArtist,
    })),
    pitching: pitchings.get(id) ?? null,
    playlists: placements.filter(({ trackId }) => tracks.some((track) => track.id === trackId)),
  };
}

function listPromoReleases(person: Person): PromoFamily.PromoRelease[] {
  // A person for whom no tariff is found is refused too.
  if (!getTariff(person)?.canUseAdvancedFeatures)
    throw new Refusal(403, 'На вашем тарифе нет промо');
  return getCatalogue(person)
    .releases.filter(({ status }) => APPROVED.includes(status))
    .map((release) => toPromoRelease(release, getPromo(person)));
}

const endpoints: EndpointsOf<typeof PromoFamily> = {
  promoOverview: get('/promo', ({ me }) =>
    success({
      releases: listPromoReleases(me),
      playlistsUpdatedAt: getPromo(me).playlistsUpdatedAt,
    }),
  ),

  promoSubmitPitching: post('/promo/pitching', ({ me, body }) => {
    // Searching the list rather than the catalogue applies the tariff and status checks here as
    // well.
    const release = listPromoReleases(me).find(({ id }) => id === body.releaseId);
    if (!release) throw new Refusal(404, 'Релиз не найден');
    // Any earlier pitching blocks a new one, a rejected one included.
    if (release.pitching) throw new Refusal(409, 'Релиз уже отправлен на питчинг');
    // The track must belong to the release, and one to five photos are needed.
    const isComplete =
      release.tracks.some(({ id }) => id === body.trackId) &&
      isFilled(body.trackDescription) &&
      isFilled(body.artistBio) &&
      body.photoKeys.length > 0 &&
      body.photoKeys.length <= PHOTOS_MAX;
    if (!isComplete) throw new Refusal(400, 'Заполните заявку целиком');
    getPromo(me).pitchings.set(release.id, {
      status: 'pending',
      submittedAt: new Date().toISOString(),
      rejectReason: null,
    });
  }),
};

export const promo = { endpoints } satisfies Family;
