/*
 * Checks the six release rules together against a table of standings. Each row builds one release,
 * asks every rule about it and compares the names of those that agree with a single string. A row
 * therefore also proves which actions are refused, not just which are allowed.
 */
import {
  canCancelTakedown,
  canDeleteRelease,
  canEditRelease,
  canRequestTakedown,
  canSubmitRelease,
  canWithdrawRelease,
} from '@/modules/releases/lib/release-rules';
import type { ReleaseStatus } from '@/shared/api/generated/endpoints/release/release-records';

/**
 * The order of the keys matters: the allowed names are joined in this order, so the strings in the
 * table have to list them the same way.
 */
const RULES = {
  edit: canEditRelease,
  submit: canSubmitRelease,
  withdraw: canWithdrawRelease,
  delete: canDeleteRelease,
  takedown: canRequestTakedown,
  cancel: canCancelTakedown,
};

// The second column packs `isLive` and the change request into one string. Null is a release that
// isn't live, 'live' is one without a request, and two words are the type and the status of a
// request.
it.each<[ReleaseStatus, string | null, string]>([
  ['draft', null, 'edit submit delete'],
  ['rejected', null, 'edit submit delete'],
  ['pending_review', null, 'edit withdraw'],
  ['under_review', null, ''],
  ['approved', null, ''],
  ['taken_down', null, 'delete'],
  ['failed', null, ''],
  ['published', 'live', 'edit takedown'],
  ['published', 'data waiting', 'edit'],
  ['published', 'data processing', ''],
  ['published', 'takedown waiting', 'cancel'],
  ['published', 'takedown processing', ''],
])('%s, %s: %s', (status, standing, allowed) => {
  // 'data waiting' gives type 'data' and stage 'waiting'. 'live' leaves the stage empty, so
  // `changeRequest` becomes null below, and a null standing leaves both empty.
  const [type = '', stage = ''] = standing?.split(' ') ?? [];
  const release = {
    status,
    isLive: standing !== null,
    changeRequest: stage ? { type, status: stage, reason: null } : null,
  };
  // `Object.entries` keeps the order in which the string keys were written, which makes the joined
  // answer predictable.
  const answers = Object.entries(RULES).filter(([, isAllowed]) => isAllowed(release));
  expect(answers.map(([name]) => name).join(' ')).toBe(allowed);
});
