/*
 * Lets a person answer the requests of publishers to show a release in their profile, and manage
 * the publishers they trust. Requests and trusted ids live in one personal slice and hold only the
 * publisher's id; name, slug and avatar are looked up at each listing, so they are current.
 * Accepting with trust first answers the one request, then settles the publisher's others.
 */
import { success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import { readNotificationsAbout } from '@/server/notifications/notifications';
import { getPerson, getPublicSlug, type Person } from '@/server/people/person';
import {
  type KeptRequest,
  seedReleaseRequests,
} from '@/server/release-requests/seed-release-requests';
import type * as ReleaseProfiles from '@/shared/api/generated/endpoints/release-profiles/release-profiles';

type Requests = {
  /** The latest first. */
  received: KeptRequest[];
  /**
   * The last trusted comes first, and no id stands here twice.
   */
  trustedIds: string[];
};

const getRequests = createPersonalSlice<Requests>(() => ({ received: [], trustedIds: [] }), {
  artist: () => ({ received: seedReleaseRequests(), trustedIds: ['mint', 'quartz'] }),
});

/**
 * A publisher without a pseudonym gets an empty name, as the answer needs a text.
 */
function describePublisher(state: State, id: string): ReleaseProfiles.TrustedPublisher {
  const publisher = getPerson(state, id);
  const { pseudonym, avatar } = publisher.profile;
  return { id, name: pseudonym ?? '', slug: getPublicSlug(publisher), avatarUrl: avatar };
}

function requireRequest(person: Person, id: string): KeptRequest {
  // Looks only through the person's own requests, so the id of somebody else's gives the same 404
  // as an unknown one.
  const request = getRequests(person).received.find((other) => other.id === id);
  if (!request) throw new Refusal(404, 'Запрос не найден');
  return request;
}

function answerRequest(person: Person, id: string, status: KeptRequest['status']): KeptRequest {
  const request = requireRequest(person, id);
  // Changes the kept request in place, which is how the next listing sees the answer.
  request.status = status;
  // An answer settles the notifications about this request too, whichever way it went.
  readNotificationsAbout(person, 'release_artist_request', id);
  return request;
}

/** From now on the publisher's requests need no answer, nor do those that wait for one. */
function trust(person: Person, publisherId: string): void {
  const requests = getRequests(person);
  for (const request of requests.received) {
    // Requests already declined stay declined, and those of other publishers are left alone.
    if (request.publisherId === publisherId && request.status === 'pending') {
      request.status = 'accepted';
    }
  }
  // Taking the id out first avoids a duplicate: trusting quartz turns mint, quartz into quartz,
  // mint.
  requests.trustedIds = [publisherId, ...requests.trustedIds.filter((id) => id !== publisherId)];
}

const endpoints: EndpointsOf<typeof ReleaseProfiles> = {
  releaseProfilesListRequests: get('/me/release-requests', ({ me, state }) =>
    success(
      getRequests(me).received.map(({ publisherId, ...request }) => ({
        ...request,
        publisher: describePublisher(state, publisherId),
      })),
    ),
  ),

  releaseProfilesAccept: post('/me/release-requests/{id}/accept', ({ me, path, body }) => {
    // Throws for an unknown id before any trust is given.
    const request = answerRequest(me, path.id, 'accepted');
    if (body.trust) trust(me, request.publisherId);
  }),

  releaseProfilesDecline: post('/me/release-requests/{id}/decline', ({ me, path }) => {
    answerRequest(me, path.id, 'declined');
  }),

  releaseProfilesListTrusted: get('/me/trusted-publishers', ({ me, state }) =>
    success(getRequests(me).trustedIds.map((id) => describePublisher(state, id))),
  ),

  releaseProfilesUntrust: del('/me/trusted-publishers/{publisherId}', ({ me, path }) => {
    const requests = getRequests(me);
    // Requests accepted earlier stay accepted; an id that isn't trusted changes nothing.
    requests.trustedIds = requests.trustedIds.filter((id) => id !== path.publisherId);
  }),
};

export const releaseRequests = { endpoints } satisfies Family;
