/*
 * Defines the commands that change a release on the server: send, withdraw, ask for a takedown,
 * cancel that request, delete. Each names its request, its texts and the queries to read again,
 * and `useCommand` runs it. All but deletion also say how to tell from a freshly loaded release
 * whether the change took place, so an unclear outcome can be settled by the state on the server.
 */
import { useIsMutating } from '@tanstack/react-query';

import { getReleaseReadinessQueryKey } from '@/modules/releases/lib/release-readiness';
import {
  canCancelTakedown,
  canRequestTakedown,
  canSubmitRelease,
} from '@/modules/releases/lib/release-rules';
import {
  getReleaseGetReleaseQueryKey,
  getReleaseGetUserReleasesQueryKey,
  getReleaseSubmitQuoteQueryKey,
  releaseCancelTakedownRequest,
  releaseDeleteRelease,
  releaseGetRelease,
  releaseRequestTakedown,
  releaseSubmitForReview,
} from '@/shared/api/generated/endpoints/release/release';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { releasesWithdrawRelease } from '@/shared/api/generated/endpoints/releases/releases';
import type { CommandRun } from '@/shared/lib/command';
import { toDeletion } from '@/shared/lib/deletion';
import { useCommand } from '@/shared/lib/use-command';

/**
 * Shared by all commands of one release and by `useIsReleaseChanging`, which looks for running
 * mutations under this key. A command with a differently built subject would go unnoticed there.
 */
export const getReleaseSubject = (id: string) => ['release', id];

/** Whether a command about the release is on its way. */
export const useIsReleaseChanging = (id: string): boolean =>
  useIsMutating({ mutationKey: getReleaseSubject(id) }) > 0;

/** The screen of the release waits for nothing but the release: a catalogue may have many pages. */
const changesRelease = (id: string) => ({
  subject: getReleaseSubject(id),
  waitsFor: [getReleaseGetReleaseQueryKey(id)],
  reads: [getReleaseGetUserReleasesQueryKey(), getReleaseReadinessQueryKey(id)],
});

/** Whether the release is now as the command would have left it. */
const checkRelease =
  (id: string, isChanged: (release: Release) => boolean) => async (_: unknown, run: CommandRun) =>
    isChanged((await releaseGetRelease(id, run)).data);

/**
 * `reads` has to stand after the spread, since it replaces the list from there; that list is
 * therefore spread in again, with the quote added.
 */
export const useSubmitRelease = (id: string) =>
  useCommand({
    ...changesRelease(id),
    reads: [...changesRelease(id).reads, getReleaseSubmitQuoteQueryKey(id)],
    name: 'submit-for-review',
    // The variables are typed `void`: these commands are run without an argument, unlike the
    // takedown request, which takes its reason.
    send: (_: void, run) => releaseSubmitForReview(id, {}, run),
    wasCarriedOut: checkRelease(id, (release) => !canSubmitRelease(release)),
    texts: {
      done: 'Релиз отправлен на модерацию',
      failed: 'Не удалось отправить релиз на модерацию. Попробуйте ещё раз.',
    },
  });

/**
 * `draft` is the one status that proves a withdrawal. A release that has moved on to another
 * status, such as `approved`, doesn't count as withdrawn.
 */
export const useWithdrawRelease = (id: string) =>
  useCommand({
    ...changesRelease(id),
    name: 'withdraw',
    send: (_: void, run) => releasesWithdrawRelease(id, run),
    wasCarriedOut: checkRelease(id, ({ status }) => status === 'draft'),
    texts: {
      done: 'Релиз успешно отозван',
      failed: 'Не удалось отозвать релиз. Попробуйте ещё раз.',
    },
  });

/**
 * Used by the dialog that writes the draft and by the command, so that both mean the same text. It
 * holds the id, so each release has a reason of its own.
 */
export const getTakedownDraftName = (id: string) => `takedown/${id}`;

/**
 * The request counts as made once it can be cancelled, and `useCancelTakedown` uses the opposite
 * test: cancelled once a takedown can be requested again. A change to either rule in
 * `release-rules` thus also changes what these commands take for success.
 */
export const useRequestTakedown = (id: string) =>
  useCommand({
    ...changesRelease(id),
    name: 'request-takedown',
    send: (reason: string, run) => releaseRequestTakedown(id, { reason }, run),
    wasCarriedOut: checkRelease(id, canCancelTakedown),
    draft: getTakedownDraftName(id),
    texts: {
      done: 'Запрос на отзыв отправлен модератору',
      failed: 'Не удалось отправить запрос. Попробуйте ещё раз.',
    },
  });

export const useCancelTakedown = (id: string) =>
  useCommand({
    ...changesRelease(id),
    name: 'cancel-takedown',
    send: (_: void, run) => releaseCancelTakedownRequest(id, run),
    wasCarriedOut: checkRelease(id, canRequestTakedown),
    texts: { failed: 'Не удалось отменить запрос. Попробуйте ещё раз.' },
  });

/** The release itself isn't read again: `useForgetDeleted` drops it once its screen has gone. */
export const useDeleteRelease = (id: string) =>
  useCommand({
    subject: getReleaseSubject(id),
    name: 'delete',
    ...toDeletion((_, run) => releaseDeleteRelease(id, run)),
    reads: [getReleaseGetUserReleasesQueryKey()],
    texts: {
      done: 'Релиз успешно удален',
      failed: 'Не удалось удалить релиз. Попробуйте ещё раз.',
    },
  });
