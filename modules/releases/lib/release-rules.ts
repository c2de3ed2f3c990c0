/*
 * Answers which actions to offer for a release, from its status, whether it is live and its open
 * change request. The functions are pure and independent of each other, so they can be called in
 * any order. A request that is already being processed blocks editing of a live release, a new
 * takedown and the cancelling of one.
 */
import type {
  Release,
  ReleaseStatus,
} from '@/shared/api/generated/endpoints/release/release-records';

/** Decide what the interface offers; what the server accepts is its own affair. */
type Standing = Pick<Release, 'status' | 'isLive' | 'changeRequest'>;

const isOneOf = (status: ReleaseStatus, statuses: readonly ReleaseStatus[]) =>
  statuses.includes(status);

/**
 * The three early statuses allow editing whatever the other fields hold. Past them the release
 * must be live, with no takedown requested and nothing in processing: a live release with a
 * waiting 'data' request can still be edited, one with a waiting 'takedown' can't.
 */
export function canEditRelease({ status, isLive, changeRequest }: Standing): boolean {
  if (isOneOf(status, ['draft', 'pending_review', 'rejected'])) return true;
  // Without a request both optional chains give undefined, which differs from either word, so
  // `isLive` alone decides.
  return isLive && changeRequest?.type !== 'takedown' && changeRequest?.status !== 'processing';
}

/**
 * Needs the status alone, so a caller that holds no change request can ask too.
 */
export const canSubmitRelease = ({ status }: Pick<Standing, 'status'>): boolean =>
  isOneOf(status, ['draft', 'rejected']);

export const canWithdrawRelease = ({ status }: Standing): boolean => status === 'pending_review';

/**
 * A release in 'pending_review' can't be deleted directly, but it can be withdrawn.
 */
export const canDeleteRelease = ({ status }: Standing): boolean =>
  isOneOf(status, ['draft', 'rejected', 'taken_down']);

/**
 * Any open request rules this out, a waiting change of data as much as an earlier takedown.
 */
export const canRequestTakedown = ({ isLive, changeRequest }: Standing): boolean =>
  isLive && !changeRequest;

/**
 * Looks at the request alone. Once its status is 'processing' the takedown can no longer be called
 * back.
 */
export const canCancelTakedown = ({ changeRequest }: Standing): boolean =>
  changeRequest?.type === 'takedown' && changeRequest.status !== 'processing';
