import { success } from '@/server/core/answers';
import { type EndpointsOf, get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { seedPromoReleases } from '@/server/seeds/promo-releases';
import type { Account } from '@/server/state/account';
import type * as Promo from '@/shared/api/generated/endpoints/promo/promo';

const TEXT_MAX = 300;
const PHOTOS_MAX = 5;

const isFilled = (text: string) => text.length > 0 && text.length <= TEXT_MAX;

function listReleases({ promo, tariff }: Account): Promo.PromoRelease[] {
  if (!tariff?.canUseAdvancedFeatures) throw new Refusal(403, 'Промо недоступно на вашем тарифе');
  return seedPromoReleases().map((release) => ({
    ...release,
    pitching: promo.pitchings.get(release.id) ?? null,
    playlists: promo.placements.filter(({ trackId }) =>
      release.tracks.some(({ id }) => id === trackId),
    ),
  }));
}

export const promo: EndpointsOf<typeof Promo> = {
  promoOverview: get('/promo', ({ account }) =>
    success({
      releases: listReleases(account),
      playlistsUpdatedAt: account.promo.playlistsUpdatedAt,
    }),
  ),

  promoSubmitPitching: post('/promo/pitching', ({ account, body }) => {
    const release = listReleases(account).find(({ id }) => id === body.releaseId);
    if (!release) throw new Refusal(404, 'Релиз не найден');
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
