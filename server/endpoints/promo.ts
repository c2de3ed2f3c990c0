/*
 * Shows which of the caller's releases can be promoted and takes pitching applications for them.
 * Both endpoints go through one list, which checks the tariff, keeps the approved releases and
 * joins each with its pitching and playlist placements. A submitted pitching is stored on the
 * account by release id, so the next overview shows it as pending.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { Account } from '@/server/state/account';
import type * as Promo from '@/shared/api/generated/endpoints/promo/promo';
import type {
  Release,
  ReleaseStatus,
} from '@/shared/api/generated/endpoints/release/release-records';

/**
 * A release in a status outside this list is absent from the overview and gets 404 when pitched.
 */
const APPROVED: ReleaseStatus[] = [
  'approved',
  'ddex_generated',
  'ftp_uploaded',
  'published',
  'updated',
];

/**
 * Indexed by the numeric type of a release, so the order carries the meaning: 0 is Album, 1 is
 * Single, 2 is EP.
 */
const TYPES = ['Album', 'Single', 'EP'];

const TEXT_MAX = 300;
const PHOTOS_MAX = 5;

/**
 * Spaces count as well: a text of 1 to 300 characters passes, an empty one or one of 301 does not.
 */
const isFilled = (text: string) => text.length > 0 && text.length <= TEXT_MAX;

/**
 * Placements are recorded by track, so a playlist belongs to the release if one of its tracks is
 * placed there. A track without a main artist of its own takes the release's.
 */
function toPromoRelease(
  { id, name, version, type, mainArtist, releaseDate, imageKey, tracks }: Release,
  { pitchings, placements }: Account['promo'],
): Promo.PromoRelease {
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

function listPromoReleases({ promo, releases, tariff }: Account): Promo.PromoRelease[] {
  if (!tariff?.canUseAdvancedFeatures) throw new Refusal(403, 'На вашем тарифе нет промо');
  return releases
    .filter(({ status }) => APPROVED.includes(status))
    .map((release) => toPromoRelease(release, promo));
}

export const promo: EndpointsOf<typeof Promo> = {
  promoOverview: get('/promo', ({ account }) =>
    success({
      releases: listPromoReleases(account),
      playlistsUpdatedAt: account.promo.playlistsUpdatedAt,
    }),
  ),

  promoSubmitPitching: post('/promo/pitching', ({ account, body }) => {
    // Searching the promo list instead of account.releases applies the tariff and status rules to
    // this call too.
    const release = listPromoReleases(account).find(({ id }) => id === body.releaseId);
    if (!release) throw new Refusal(404, 'Релиз не найден');
    // An earlier pitching blocks a new one whatever its status.
    if (release.pitching) throw new Refusal(409, 'Релиз уже отправлен на питчинг');
    const isComplete =
      release.tracks.some(({ id }) => id === body.trackId) &&
      isFilled(body.trackDescription) &&
      isFilled(body.artistBio) &&
      body.photoKeys.length > 0 &&
      body.photoKeys.length <= PHOTOS_MAX;
    if (!isComplete) throw new Refusal(400, 'Заполните заявку целиком');
    account.promo.pitchings.set(release.id, {
      status: 'pending',
      submittedAt: new Date().toISOString(),
      rejectReason: null,
    });
  }),
};
