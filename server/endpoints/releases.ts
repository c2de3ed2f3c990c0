/*
 * Lists the caller's releases and takes them through their life: checks, the price quote,
 * submission, withdrawal, takedown requests and deletion. Each call on a single release first
 * finds it among the account's own, so another account's id gives 404. The calls that change a
 * release then test its status or change request and refuse with 409 if the step does not fit.
 * Changes are made in place on the stored release; only deletion replaces the array.
 */
import { paginate, success } from '@/server/core/answers';
import { del, type EndpointsOf, get, patch, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { checkRelease } from '@/server/releases/release-checks';
import { GENRES } from '@/server/seeds/genres';
import type { Account } from '@/server/state/account';
import type * as ReleaseFamily from '@/shared/api/generated/endpoints/release/release';
import type {
  Release,
  ReleaseStatus,
  SubmitQuote,
} from '@/shared/api/generated/endpoints/release/release-records';
import type * as ReleasesFamily from '@/shared/api/generated/endpoints/releases/releases';

/**
 * Indexed by the numeric type of a release and spelled as the type filter in the query: 0 is
 * album, 1 is single, 2 is ep.
 */
const TYPES = ['album', 'single', 'ep'];

const REASON_MAX = 1000;

function requireRelease({ releases }: Account, id: string): Release {
  const release = releases.find((other) => other.id === id);
  if (!release) throw new Refusal(404, 'Релиз не найден');
  return release;
}

/**
 * Called before any change, so a release in another status is left as it was.
 */
function requireStatus({ status }: Release, ...allowed: ReleaseStatus[]): void {
  if (!allowed.includes(status)) throw new Refusal(409, 'Сейчас с релизом этого сделать нельзя');
}

/**
 * A null text matches nothing, not even an empty search, while any string contains the empty one.
 * So without a search a release is listed if at least one of its three texts is not null.
 */
const includesText = (text: string | null, search: string) =>
  !!text?.toLowerCase().includes(search.toLowerCase());

type ReleasesQuery = Partial<Record<keyof ReleaseFamily.ReleasesParams, string>>;

/**
 * A filter missing from the query lets everything through, and those given must all hold at once.
 */
const matches = (
  { name, mainArtist, additionalArtist, status, type, isLive }: Release,
  query: ReleasesQuery,
): boolean =>
  [name, mainArtist, additionalArtist].some((text) => includesText(text, query.search ?? '')) &&
  (!query.status || status === query.status) &&
  (!query.type || TYPES[type] === query.type) &&
  (query.liveOnly !== 'true' || isLive);

function sort(releases: Release[], { sortBy, sortOrder }: ReleasesQuery): Release[] {
  // Any sortBy other than 'releaseDate' falls back to the creation date.
  const field = sortBy === 'releaseDate' ? 'releaseDate' : 'createdAt';
  // Dates are compared as text, and a missing one counts as empty, so it comes first in ascending
  // order and last in descending.
  const ascending = releases.toSorted((one, other) =>
    (one[field] ?? '').localeCompare(other[field] ?? ''),
  );
  // Reversing in place touches only the copy made by toSorted. Without a sortOrder the latest come
  // first.
  return sortOrder === 'ASC' ? ascending : ascending.reverse();
}

/**
 * A fee recorded for the release outweighs the tariff: with 500 recorded, byTariff is false and
 * due is 500 even on a tariff. With none recorded, due is 0 and byTariff tells whether the account
 * has a tariff.
 */
function quote({ tariff, distributionFees }: Account, id: string): SubmitQuote {
  const due = distributionFees.get(id);
  return { distribution: { byTariff: !!tariff && due === undefined, due: due ?? 0 } };
}

export const releases: EndpointsOf<typeof ReleaseFamily & typeof ReleasesFamily> = {
  releaseGetUserReleases: get('/releases', ({ account, query }) => {
    const listed = account.releases.filter((release) => matches(release, query));
    return success(paginate('releases', sort(listed, query), query));
  }),

  releaseGetNewGenres: get('/releases/enums/new-genres', () => success(GENRES)),

  releaseGetRelease: get('/releases/{id}', ({ account, path }) =>
    success(requireRelease(account, path.id)),
  ),

  releasePreviewPremoderation: post(
    '/releases/{id}/premoderation-preview',
    ({ account, path }) => ({
      results: checkRelease(requireRelease(account, path.id)),
    }),
  ),

  releaseSubmitQuote: get('/releases/{id}/submit-quote', ({ account, path }) =>
    quote(account, requireRelease(account, path.id).id),
  ),

  releaseSubmitForReview: post('/releases/{id}/submit', ({ account, path }) => {
    const release = requireRelease(account, path.id);
    // A rejected release can be sent again without becoming a draft first.
    requireStatus(release, 'draft', 'rejected');
    const { byTariff, due } = quote(account, release.id).distribution;
    // The fee comes before the content checks, so a release that fails both is refused with 402,
    // not 422.
    if (!byTariff && due > 0) throw new Refusal(402, 'Сначала оплатите выпуск релиза');
    const results = checkRelease(release);
    // Only errors stop a submission. The refusal still carries all the results, including those of
    // other severities.
    if (results.some(({ severity }) => severity === 'error')) {
      throw new Refusal(422, 'Исправьте ошибки, и релиз можно будет отправить', {
        code: 'PREMODERATION_FAILED',
        details: { results },
      });
    }
    Object.assign(release, { status: 'pending_review', submittedAt: new Date().toISOString() });
  }),

  releasesWithdrawRelease: patch('/releases/{id}/withdraw', ({ account, path }) => {
    const release = requireRelease(account, path.id);
    requireStatus(release, 'pending_review');
    // The release becomes a draft even if it was rejected before it was submitted.
    Object.assign(release, { status: 'draft', submittedAt: null });
  }),

  releaseRequestTakedown: post('/releases/{id}/takedown-request', ({ account, path, body }) => {
    const release = requireRelease(account, path.id);
    // A release holds one change request at a time, so one of any type blocks a takedown.
    if (!release.isLive || release.changeRequest) {
      throw new Refusal(409, 'Сейчас этот релиз нельзя снять с площадок');
    }
    if (!body.reason || body.reason.length > REASON_MAX) throw new Refusal(400, 'Укажите причину');
    release.changeRequest = { type: 'takedown', status: 'pending', reason: body.reason };
  }),

  releaseCancelTakedownRequest: del('/releases/{id}/takedown-request', ({ account, path }) => {
    const release = requireRelease(account, path.id);
    const { type, status } = release.changeRequest ?? {};
    // With no change request the type is undefined, so that case is refused here too. A takedown
    // already being processed can no longer be cancelled.
    if (type !== 'takedown' || status === 'processing') {
      throw new Refusal(409, 'Этот запрос уже нельзя отменить');
    }
    release.changeRequest = null;
  }),

  releaseDeleteRelease: del('/releases/{id}', ({ account, path }) => {
    const release = requireRelease(account, path.id);
    requireStatus(release, 'draft', 'rejected', 'taken_down');
    account.releases = account.releases.filter((other) => other !== release);
  }),
};
