/*
 * Loads the requests and the trusted publishers and lays the user's own presses over them. The
 * server's lists are never edited here: each press is kept as a small record, and what the screen
 * shows is worked out anew from the lists and all records on every render. An action adds its
 * record and sends its command; undoing it means dropping that record. The pending count reads the
 * same cached requests, without the presses.
 */
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import {
  groupByPublisher,
  isPending,
  type RequestAnswers,
  withAnswers,
} from '@/modules/release-requests/lib/release-requests';
import { readList } from '@/shared/api/envelope';
import {
  getReleaseProfilesListRequestsQueryKey,
  getReleaseProfilesListTrustedQueryKey,
  releaseProfilesAccept,
  releaseProfilesDecline,
  releaseProfilesListRequests,
  releaseProfilesListTrusted,
  releaseProfilesUntrust,
  type ReleaseRequest,
  type TrustedPublisher,
} from '@/shared/api/generated/endpoints/release-profiles/release-profiles';
import { type Command, startCommand } from '@/shared/lib/command';
import { toDeletion } from '@/shared/lib/deletion';

const ANSWER_REFUSED = 'Не получилось сохранить ответ. Попробуйте ещё раз';
const TRUST_REFUSED = 'Не получилось сохранить. Попробуйте ещё раз';

/**
 * The signal comes from the query, which can thereby call off a request whose result is no longer
 * wanted.
 */
const fetchReleaseRequests = async ({ signal }: { signal: AbortSignal }) =>
  readList(await releaseProfilesListRequests(undefined, { signal }));

const fetchTrustedPublishers = async ({ signal }: { signal: AbortSignal }) =>
  readList(await releaseProfilesListTrusted({ signal }));

/**
 * Shared by the count and the screen, so both read one cache entry under one key.
 */
const requestsQuery = queryOptions({
  queryKey: getReleaseProfilesListRequestsQueryKey(),
  queryFn: fetchReleaseRequests,
});

const trustedQuery = queryOptions({
  queryKey: getReleaseProfilesListTrustedQueryKey(),
  queryFn: fetchTrustedPublishers,
});

const countPending = (requests: ReleaseRequest[]) => requests.filter(isPending).length;

/**
 * `select` works on the cached list, so the count needs no request of its own, and its user is
 * drawn again when the number changes rather than with every change in a request.
 */
export const usePendingReleaseRequestCount = () =>
  useQuery({ ...requestsQuery, select: countPending });

/** What one press on the screen changes, whatever the server's lists say. */
type Press = {
  /**
   * By the id of the request.
   */
  answers?: RequestAnswers;
  /** The answered requests stay with their publisher. */
  isInGroup?: boolean;
  /** Who is trusted from now on and who no longer, by the id of the publisher. */
  trust?: Record<string, boolean>;
};

/**
 * The requests and trusted publishers as the user left them. A press shows at once and for as long
 * as the screen lives; one that the server refuses is taken out again, and what came before and
 * after it stands.
 */
export function useReleaseRequests() {
  const queryClient = useQueryClient();
  const requests = useQuery(requestsQuery);
  const trusted = useQuery(trustedQuery);
  const [presses, setPresses] = useState<readonly Press[]>([]);

  // Later presses win, as they are merged in order. If a request was accepted and then declined,
  // it shows as declined; when the decline is refused and its record dropped, the accepted answer
  // is back. Presses without answers add nothing.
  const answers: RequestAnswers = Object.assign({}, ...presses.map((press) => press.answers));
  const trust: Record<string, boolean> = Object.assign({}, ...presses.map((press) => press.trust));
  // One press in the group is enough to keep a request there. Changing the answer later from the
  // other list leaves it in place, with the new status.
  const answeredInGroup = new Set(
    presses.flatMap((press) => (press.isInGroup ? Object.keys(press.answers ?? {}) : [])),
  );
  // Until the requests have loaded there is nothing to lay the answers over, and all lists made
  // from this are empty.
  const shown = withAnswers(requests.data ?? [], answers);

  // The one way by which every action goes out: it pairs a command with the record that shows it,
  // and names both lists as what the command touches.
  const apply = (
    command: Pick<Command<void, unknown>, 'subject' | 'name' | 'send' | 'wasCarriedOut'>,
    press: Press,
    refusal: string,
  ) =>
    startCommand<void, unknown>(
      queryClient,
      {
        ...command,
        reads: [requestsQuery.queryKey, trustedQuery.queryKey],
        // The returned function takes out this very record, compared by identity, so an equal
        // press made later stays. Both steps start from the latest state, since other presses may
        // have come in between.
        show: () => {
          setPresses((latest) => [...latest, press]);
          return () => setPresses((latest) => latest.filter((other) => other !== press));
        },
        texts: { anyFailure: refusal },
      },
      undefined,
    );

  const answer = ({ id }: ReleaseRequest, accept: boolean, isInGroup: boolean) =>
    apply(
      {
        subject: ['release-request', id],
        name: accept ? 'accept' : 'decline',
        send: (_, run) =>
          accept ? releaseProfilesAccept(id, {}, run) : releaseProfilesDecline(id, run),
      },
      { answers: { [id]: accept ? 'accepted' : 'declined' }, isInGroup },
      ANSWER_REFUSED,
    );

  // A request answered in its group is both in `groups` and in `answered`. `trustedProfiles` drops
  // a publisher as soon as the trust is withdrawn, but a newly trusted one appears there only when
  // the loaded list has them.
  return {
    requests,
    trusted,
    pending: shown.filter(isPending),
    groups: groupByPublisher(
      shown.filter((request) => isPending(request) || answeredInGroup.has(request.id)),
    ),
    answered: shown.filter((request) => !isPending(request)),
    trustedProfiles: (trusted.data ?? []).filter(({ id }) => trust[id] !== false),
    // Tells only of trust given on this screen, which is what the group's undo button is for. A
    // publisher known just from the server's list yields false.
    isTrustedHere: (publisherId: string) => trust[publisherId] === true,
    answerInGroup: (request: ReleaseRequest, accept: boolean) => answer(request, accept, true),
    changeAnswer: (request: ReleaseRequest, accept: boolean) => answer(request, accept, false),

    trustPublisher: (publisher: TrustedPublisher, groupRequests: readonly ReleaseRequest[]) => {
      // One command goes out, for the first waiting request, yet all waiting ones show as
      // accepted. With A declined and B and C waiting, B is sent with the trust, B and C change at
      // once, and A keeps its answer.
      const waiting = groupRequests.filter(isPending);
      const [first] = waiting;
      // One that the user has declined stays declined: the trust goes with one that waits.
      if (!first) return;
      apply(
        {
          subject: ['trusted-publisher', publisher.id],
          name: 'trust',
          send: (_, run) => releaseProfilesAccept(first.id, { trust: true }, run),
        },
        {
          answers: Object.fromEntries(waiting.map(({ id }) => [id, 'accepted'])),
          isInGroup: true,
          trust: { [publisher.id]: true },
        },
        TRUST_REFUSED,
      );
    },

    // Changes the trust alone. Requests that were accepted along with it stay accepted, because
    // their answers stand in the earlier record.
    stopTrusting: (publisherId: string) =>
      apply(
        {
          subject: ['trusted-publisher', publisherId],
          name: 'untrust',
          ...toDeletion((_, run) => releaseProfilesUntrust(publisherId, run)),
        },
        { trust: { [publisherId]: false } },
        TRUST_REFUSED,
      ),
  };
}
