/*
 * Accepts or declines a release request from its notification, and marks that notification as read
 * in the cache once the answer has gone through. A second path looks the request up in the
 * server's list and takes a matching status as proof that the answer arrived. Both paths end in
 * the same cache edit.
 */
import { useQueryClient } from '@tanstack/react-query';

import { markNotificationRead } from '@/modules/notifications/lib/notifications-cache';
import { ACTION_FAILED } from '@/modules/notifications/lib/use-notification-actions';
import { readList } from '@/shared/api/envelope';
import type { AppNotification } from '@/shared/api/generated/endpoints/notifications/notifications';
import {
  getReleaseProfilesListRequestsQueryKey,
  releaseProfilesAccept,
  releaseProfilesDecline,
  releaseProfilesListRequests,
} from '@/shared/api/generated/endpoints/release-profiles/release-profiles';
import { useCommand } from '@/shared/lib/use-command';

type Answer = 'accepted' | 'declined';

/** Answers another publisher's request from the notification about it. */
export function useReleaseRequestAnswer({ id, entityId = '' }: AppNotification) {
  const client = useQueryClient();
  /** The server marks the notification by itself. */
  const markAsRead = () => markNotificationRead(client, id);
  const { run, isRunning, isDone, variables } = useCommand({
    subject: ['release-request', entityId],
    name: 'answer',
    send: async (answer: Answer, run) => {
      if (answer === 'accepted') await releaseProfilesAccept(entityId, {}, run);
      else await releaseProfilesDecline(entityId, run);
      // Reached only if the request above didn't throw, so a failed answer leaves the notification
      // unread.
      markAsRead();
    },
    // True only if the list holds this request with the very status that was sent: after
    // 'accepted', a request found as 'declined' or not found at all gives false.
    wasCarriedOut: async (answer, run) => {
      const requests = readList(await releaseProfilesListRequests(undefined, run));
      const isAnswered = requests.some(
        (request) => request.id === entityId && request.status === answer,
      );
      // Harmless after an earlier mark: the count falls only while the cached item is still
      // unread.
      if (isAnswered) markAsRead();
      return isAnswered;
    },
    reads: [getReleaseProfilesListRequestsQueryKey()],
    texts: { failed: ACTION_FAILED },
  });

  return {
    /** Null until the server has confirmed one. */
    answer: isDone && variables ? variables : null,
    isAnswering: isRunning,
    accept: () => run('accepted'),
    decline: () => run('declined'),
  };
}
