/*
 * Prepares release requests for display: lays answers over their statuses, groups them by
 * publisher and words the descriptions. The functions are pure and leave the given list and its
 * requests unchanged. Answers have to be applied first, because the pending check and the closing
 * text read nothing but the status.
 */
import { joinMeta } from '@/modules/releases/lib/release-format';
import { getReleaseTypeLabel } from '@/modules/releases/lib/release-type-label';
import type {
  ReleaseRequest,
  TrustedPublisher,
} from '@/shared/api/generated/endpoints/release-profiles/release-profiles';

/** Requests of one publisher, in the order of the list. */
export type ReleaseRequestGroup = { publisher: TrustedPublisher; requests: ReleaseRequest[] };

/** By the id of the request. */
export type RequestAnswers = Record<string, ReleaseRequest['status']>;

/**
 * A role without a label gives undefined, which is left out of the description.
 */
const ROLE_LABELS: Partial<Record<string, string>> = {
  main: 'Основной исполнитель',
  additional: 'Приглашённый исполнитель',
};

const LABELLED_TYPES = ['album', 'single', 'ep'];

export const isPending = ({ status }: ReleaseRequest): boolean => status === 'pending';

/**
 * Goes over the requests, not the answers, so an answer for an unknown id is ignored and a request
 * without one keeps its status.
 */
export const withAnswers = (
  requests: readonly ReleaseRequest[],
  answers: RequestAnswers,
): ReleaseRequest[] =>
  requests.map((request) => ({ ...request, status: answers[request.id] ?? request.status }));

export function groupByPublisher(requests: readonly ReleaseRequest[]): ReleaseRequestGroup[] {
  // A Map keeps insertion order, so a publisher stands where its first request stood.
  const groups = new Map<string, ReleaseRequestGroup>();
  for (const request of requests) {
    const group = groups.get(request.publisher.id);
    if (group) group.requests.push(request);
    else groups.set(request.publisher.id, { publisher: request.publisher, requests: [request] });
  }
  return [...groups.values()];
}

/**
 * The year is cut from the text, not parsed, so '2023-12-31T00:00:00Z' gives 2023 in any time
 * zone.
 */
export const describeRequest = ({ role, release }: ReleaseRequest): string =>
  joinMeta([
    ROLE_LABELS[role],
    LABELLED_TYPES.includes(release.type) ? getReleaseTypeLabel(release.type) : null,
    release.releaseDate?.slice(0, 4),
  ]);

/** Empty for an empty list. */
export const getLatestRequestDate = (requests: readonly ReleaseRequest[]): string =>
  requests.reduce((latest, { createdAt }) => (createdAt > latest ? createdAt : latest), '');

/** What has become of a publisher's requests once none of them waits. */
export function describeAnsweredGroup(requests: readonly ReleaseRequest[]): string {
  // Expects a settled list: a pending request would be counted here as not accepted.
  const acceptedCount = requests.filter(({ status }) => status === 'accepted').length;
  if (acceptedCount > 1) return 'Релизы уже в профиле.';
  if (acceptedCount === 1) return 'Релиз уже в профиле.';
  return requests.length > 1 ? 'Запросы отклонены.' : 'Запрос отклонён.';
}
