/*
 * Decides which actions a release's screen offers, from the rules for its status and the results
 * of its checks. One action is picked as the main one, and whatever else is allowed goes into
 * `more` without repeating it. Nothing is run here; the kinds only name what the screen should
 * open.
 */
import { countNotes } from '@/modules/releases/lib/premoderation-notes';
import type { ReleaseDialogKind } from '@/modules/releases/lib/release-dialog-kind';
import type { ReleaseReadiness } from '@/modules/releases/lib/release-readiness';
import {
  canCancelTakedown,
  canDeleteRelease,
  canEditRelease,
  canRequestTakedown,
  canSubmitRelease,
  canWithdrawRelease,
} from '@/modules/releases/lib/release-rules';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

type MainAction = {
  kind: 'edit' | ReleaseDialogKind;
  label: string;
  tone: 'accent' | 'quiet';
};

/**
 * Sending never lands in the sheet: it is either the main action or replaced by `edit` until the
 * errors are gone.
 */
export type MoreAction = Exclude<ReleaseDialogKind, 'submit'>;

/**
 * The first rule that holds wins, so the order is the priority. A release in `pending_review` can
 * be both edited and withdrawn: `edit` becomes the main action and `withdraw` moves to the sheet.
 */
function getMainAction(release: Release, { notes }: ReleaseReadiness): MainAction | null {
  if (canSubmitRelease(release)) {
    // `isChecking` isn't looked at, so `submit` may be offered before the checks are done; the
    // submit dialog keeps its button disabled until then.
    return countNotes(notes, 'error') > 0
      ? { kind: 'edit', label: 'Исправить', tone: 'accent' }
      : { kind: 'submit', label: 'Отправить на модерацию', tone: 'accent' };
  }
  if (canEditRelease(release)) return { kind: 'edit', label: 'Редактировать', tone: 'quiet' };
  if (canWithdrawRelease(release)) {
    return { kind: 'withdraw', label: 'Отозвать с модерации', tone: 'quiet' };
  }
  if (canCancelTakedown(release)) {
    return { kind: 'cancelTakedown', label: 'Отменить запрос на отзыв', tone: 'quiet' };
  }
  return null;
}

/** What the release's screen offers: one main action, editing beside it, the rest in a sheet. */
export function getReleaseActions(release: Release, readiness: ReleaseReadiness) {
  const main = getMainAction(release, readiness);
  // The order of these pairs is the order of the actions in `more`.
  const offers: [MoreAction, boolean][] = [
    ['withdraw', canWithdrawRelease(release)],
    ['cancelTakedown', canCancelTakedown(release)],
    ['takedown', canRequestTakedown(release)],
    ['delete', canDeleteRelease(release)],
  ];
  return {
    main,
    hasEditCircle: canEditRelease(release) && main?.kind !== 'edit',
    more: offers.flatMap(([kind, isOffered]) => (isOffered && main?.kind !== kind ? [kind] : [])),
  };
}
