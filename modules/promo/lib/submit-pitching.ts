/*
 * Sends a release to pitching as a command tied to that release. The command sends the request,
 * waits for the promo overview and then shows a toast before it calls the caller's onDone.
 */
import {
  getPromoOverviewQueryKey,
  type PitchingRequest,
  promoOverview,
  promoSubmitPitching,
} from '@/shared/api/generated/endpoints/promo/promo';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

const PITCHED = 'Релиз отправлен на питчинг';

/**
 * Includes the release, so drafts of different releases stay apart.
 */
export const getPitchingDraftName = (releaseId: string) => `pitching/${releaseId}`;

/** Done once every overview on screen shows the release as sent. */
export const useSubmitPitching = (releaseId: string, onDone: () => void) =>
  useCommand({
    subject: ['pitching', releaseId],
    name: 'submit',
    send: (request: Omit<PitchingRequest, 'releaseId'>, run) =>
      promoSubmitPitching({ ...request, releaseId }, run),
    waitsFor: [getPromoOverviewQueryKey()],
    // Asks the server for the overview again instead of reading the cache. A pitching of any
    // status counts as sent, even a rejected one; a release that isn't in the list does not.
    wasCarriedOut: async (_, run) => {
      const { releases } = (await promoOverview(run)).data;
      return releases.some(({ id, pitching }) => id === releaseId && pitching !== null);
    },
    draft: getPitchingDraftName(releaseId),
    onDone: () => {
      showToast(PITCHED);
      onDone();
    },
    texts: { done: PITCHED, failed: 'Не удалось отправить заявку' },
  });
