/*
 * Serves an artist's releases: listing, reading, quoting the fee, submitting, withdrawing, taking
 * down and deleting. Each request finds the release through requireRelease with the signed-in
 * person, checks that its state allows the step, and then changes the object in place. The export
 * joins these endpoints with those for editing and videos, and adds controls that play the part of
 * moderators and platforms on a release of any person.
 */
import { paginate, success } from '@/server/core/answers';
import { del, type EndpointsOf, get, patch, post } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { getTariff } from '@/server/payments/tariffs';
import type { Person } from '@/server/people/person';
import { getCatalogue, listAllReleases, requireRelease } from '@/server/releases/catalogue';
import { RELEASE_TYPES } from '@/server/releases/edit-release';
import { GENRES } from '@/server/releases/genres';
import { PLATFORM_GROUPS } from '@/server/releases/platforms';
import { checkRelease } from '@/server/releases/release-checks';
import { releaseEditing } from '@/server/releases/release-editing';
import { advanceRelease, returnRelease } from '@/server/releases/release-stages';
import { releaseVideos } from '@/server/releases/release-videos';
import { DISTRIBUTION_FEE } from '@/server/releases/seed-releases';
import type * as ReleaseFamily from '@/shared/api/generated/endpoints/release/release';
import type {
  Release,
  ReleaseStatus,
  SubmitQuote,
} from '@/shared/api/generated/endpoints/release/release-records';
import type * as ReleasesFamily from '@/shared/api/generated/endpoints/releases/releases';

const REASON_MAX = 1000;

function requireStatus({ status }: Release, ...allowed: ReleaseStatus[]): void {
  if (!allowed.includes(status)) throw new Refusal(409, 'Сейчас с релизом этого сделать нельзя');
}

/**
 * Null text matches nothing, not even an empty search, while any string matches an empty one. A
 * release without a name is therefore still listed by its artist.
 */
const includesText = (text: string | null, search: string) =>
  !!text?.toLowerCase().includes(search.toLowerCase());

type ReleasesQuery = Partial<Record<keyof ReleaseFamily.ReleasesParams, string>>;

/**
 * Filters that are absent or empty let everything through. The query names a type by word and the
 * release holds a number, hence the lookup in RELEASE_TYPES.
 */
const matches = (
  { name, mainArtist, additionalArtist, status, type, isLive }: Release,
  query: ReleasesQuery,
): boolean =>
  [name, mainArtist, additionalArtist].some((text) => includesText(text, query.search ?? '')) &&
  (!query.status || status === query.status) &&
  (!query.type || RELEASE_TYPES[type] === query.type) &&
  (query.liveOnly !== 'true' || isLive);

function sort(releases: Release[], { sortBy, sortOrder }: ReleasesQuery): Release[] {
  const field = sortBy === 'releaseDate' ? 'releaseDate' : 'createdAt';
  // A missing date counts as an empty string: first in ascending order, last in descending.
  // toSorted makes a copy, so reversing it below doesn't disturb the caller's list.
  const ascending = releases.toSorted((one, other) =>
    (one[field] ?? '').localeCompare(other[field] ?? ''),
  );
  // Anything but "ASC" gives the latest first.
  return sortOrder === 'ASC' ? ascending : ascending.reverse();
}

function quote(person: Person, id: string): SubmitQuote {
  // A fee recorded for the release outweighs the tariff: 990 is due in full even with a tariff,
  // and 0 means nothing is left to pay. With no record, a tariff brings the sum to 0, and without
  // a tariff DISTRIBUTION_FEE is due.
  const fee = getCatalogue(person).distributionFees.get(id);
  const byTariff = fee === undefined && getTariff(person) !== null;
  return { distribution: { byTariff, due: byTariff ? 0 : (fee ?? DISTRIBUTION_FEE) } };
}

const endpoints: EndpointsOf<typeof ReleaseFamily & typeof ReleasesFamily> = {
  releaseGetUserReleases: get('/releases', ({ me, query }) => {
    // Filtering and sorting come before paging, so that pages are cut from the whole ordered
    // result.
    const listed = getCatalogue(me).releases.filter((release) => matches(release, query));
    return success(paginate('releases', sort(listed, query), query));
  }),

  releaseGetNewGenres: get('/releases/enums/new-genres', () => success(GENRES)),

  releaseGetPlatforms: get('/releases/platforms', () => success(PLATFORM_GROUPS)),

  releaseGetRelease: get('/releases/{id}', ({ me, path }) => success(requireRelease(me, path.id))),

  releasePreviewPremoderation: post('/releases/{id}/premoderation-preview', ({ me, path }) => ({
    results: checkRelease(requireRelease(me, path.id)),
  })),

  releaseSubmitQuote: get('/releases/{id}/submit-quote', ({ me, path }) =>
    quote(me, requireRelease(me, path.id).id),
  ),

  releaseSubmitForReview: post('/releases/{id}/submit', ({ me, path }) => {
    const release = requireRelease(me, path.id);
    // The refusals come in a fixed order: wrong status 409, unpaid fee 402, failed checks 422. An
    // artist who owes the fee doesn't get the check results from here.
    requireStatus(release, 'draft', 'rejected');
    const { byTariff, due } = quote(me, release.id).distribution;
    if (!byTariff && due > 0) throw new Refusal(402, 'Сначала оплатите выпуск релиза');
    const results = checkRelease(release);
    // Only errors stop a release; warnings and hints let it through. The refusal carries the full
    // results, passed checks too.
    if (results.some(({ severity }) => severity === 'error')) {
      throw new Refusal(422, 'Исправьте ошибки, и релиз можно будет отправить', {
        code: 'PREMODERATION_FAILED',
        details: { results },
      });
    }
    // A rejected release still has the time of its last review, which is cleared for the new
    // round.
    Object.assign(release, {
      status: 'pending_review',
      submittedAt: new Date().toISOString(),
      reviewedAt: null,
    });
  }),

  releasesWithdrawRelease: patch('/releases/{id}/withdraw', ({ me, path }) => {
    const release = requireRelease(me, path.id);
    // Once the release has moved on to under_review, it can't be withdrawn.
    requireStatus(release, 'pending_review');
    Object.assign(release, { status: 'draft', submittedAt: null });
  }),

  releaseRequestTakedown: post('/releases/{id}/takedown-request', ({ me, path, body }) => {
    const release = requireRelease(me, path.id);
    // A release holds one change request at a time, so a waiting metadata change blocks a takedown
    // as well.
    if (!release.isLive || release.changeRequest) {
      throw new Refusal(409, 'Сейчас этот релиз нельзя снять с площадок');
    }
    if (!body.reason || body.reason.length > REASON_MAX) throw new Refusal(400, 'Укажите причину');
    release.changeRequest = { type: 'takedown', status: 'pending', reason: body.reason };
  }),

  releaseCancelTakedownRequest: del('/releases/{id}/takedown-request', ({ me, path }) => {
    const release = requireRelease(me, path.id);
    // With no request the type is undefined, so that case is refused together with metadata
    // changes and takedowns already being processed.
    const { type, status } = release.changeRequest ?? {};
    if (type !== 'takedown' || status === 'processing') {
      throw new Refusal(409, 'Этот запрос уже нельзя отменить');
    }
    release.changeRequest = null;
  }),

  releaseDeleteRelease: del('/releases/{id}', ({ me, path }) => {
    const release = requireRelease(me, path.id);
    requireStatus(release, 'draft', 'rejected', 'taken_down');
    const catalogue = getCatalogue(me);
    // Puts a new array in the catalogue, so a reference to the old one would still list the
    // release.
    catalogue.releases = catalogue.releases.filter((other) => other !== release);
  }),
};

/**
 * Searches the releases of everyone and throws a plain Error, not a Refusal: it serves the
 * controls below, not an artist's request.
 */
function findAnyRelease(state: State, id: string): Release {
  const release = listAllReleases(state).find((other) => other.id === id);
  if (!release) throw new Error(`No release ${id}`);
  return release;
}

export const releases = {
  endpoints: { ...endpoints, ...releaseEditing, ...releaseVideos },
  control: {
    /** Moderators or platforms take the next step with a release, or with the change it waits for. */
    advanceRelease: (state: State, id: string): void => advanceRelease(findAnyRelease(state, id)),

    /** A moderator returns a release, or declines the change that it waits for. */
    returnRelease: (state: State, id: string, reviewNotes: string): void =>
      returnRelease(findAnyRelease(state, id), reviewNotes),
  },
} satisfies Family;
