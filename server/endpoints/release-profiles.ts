/*
 * Lets the caller answer publishers' release requests and keep a list of trusted publishers.
 * Accepting a request can also trust its publisher, which settles that publisher's other waiting
 * requests in the same call. Requests are changed in place, while the list of trusted publishers
 * is replaced by a new array.
 */
import { success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { Account } from '@/server/state/account';
import type * as ReleaseProfiles from '@/shared/api/generated/endpoints/release-profiles/release-profiles';

function requireRequest({ releaseRequests }: Account, id: string) {
  const request = releaseRequests.find((other) => other.id === id);
  if (!request) throw new Refusal(404, 'Запрос не найден');
  return request;
}

/** From now on the publisher's requests need no answer, nor do those that wait for one. */
function trust(account: Account, publisher: ReleaseProfiles.TrustedPublisher) {
  // Only pending requests are touched, so one that was declined stays declined.
  for (const request of account.releaseRequests) {
    if (request.publisher.id === publisher.id && request.status === 'pending') {
      request.status = 'accepted';
    }
  }
  // The old entry is filtered out before the new one goes first, so a publisher trusted again
  // moves to the front and is listed once.
  account.trustedPublishers = [
    publisher,
    ...account.trustedPublishers.filter(({ id }) => id !== publisher.id),
  ];
}

export const releaseProfiles: EndpointsOf<typeof ReleaseProfiles> = {
  releaseProfilesListRequests: get('/me/release-requests', ({ account }) =>
    success(account.releaseRequests),
  ),

  releaseProfilesAccept: post('/me/release-requests/{id}/accept', ({ account, path, body }) => {
    const request = requireRequest(account, path.id);
    request.status = 'accepted';
    // The request itself is accepted by now, whether or not the body asks for trust.
    if (body.trust) trust(account, request.publisher);
  }),

  releaseProfilesDecline: post('/me/release-requests/{id}/decline', ({ account, path }) => {
    requireRequest(account, path.id).status = 'declined';
  }),

  releaseProfilesListTrusted: get('/me/trusted-publishers', ({ account }) =>
    success(account.trustedPublishers),
  ),

  releaseProfilesUntrust: del('/me/trusted-publishers/{publisherId}', ({ account, path }) => {
    // Requests accepted earlier keep their status, and an unknown id changes nothing.
    account.trustedPublishers = account.trustedPublishers.filter(
      ({ id }) => id !== path.publisherId,
    );
  }),
};
