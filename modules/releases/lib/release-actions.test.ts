/*
 * Goes through the states of a release and checks what its screen offers in each. The offer is
 * written as one line: the main action, then `(edit)` if there is a separate edit button, then the
 * rest.
 */
import { getReleaseActions } from '@/modules/releases/lib/release-actions';
import { makeRelease } from '@/server/releases/make-release';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

/**
 * Only the severity counts for the actions, so the other fields are blank.
 */
const error = { key: '', severity: 'error' as const, message: '', subject: null, detail: '' };

const request = (type: string): Partial<Release> => ({
  changeRequest: { type, status: 'pending', reason: null },
});

// An empty object leaves the release as `makeRelease` builds it, which is one that can be taken
// down. In the second row an error turns the main action from `submit` into `edit`, and the
// separate edit button goes.
it.each<[Partial<Release>, boolean, string]>([
  [{ status: 'draft' }, false, 'submit (edit) delete'],
  [{ status: 'rejected' }, true, 'edit delete'],
  [{ status: 'pending_review' }, false, 'edit withdraw'],
  [{}, false, 'edit takedown'],
  [request('metadata'), false, 'edit'],
  [request('takedown'), false, 'cancelTakedown'],
  [{ status: 'taken_down' }, false, 'delete'],
  [{ status: 'under_review' }, false, ''],
])('%j, with errors: %s, offers %j', (changes, hasErrors, offered) => {
  const release = makeRelease({ key: 'night', name: 'Ночь', age: 60, ...changes });
  const { main, hasEditCircle, more } = getReleaseActions(release, {
    isChecking: false,
    notes: hasErrors ? [error] : [],
  });
  expect([main?.kind, hasEditCircle && '(edit)', ...more].filter(Boolean).join(' ')).toBe(offered);
});
