/*
 * Checks the public address while it is typed and saves the public page. useSlugCheck merges the
 * typing state, the local rules and the server's answer into one state for the field.
 * useSavePublicProfile asks about a new address again just before the update, and stops if it is
 * taken. After a save, the account profile is patched with what was sent and what came back.
 */
import { useQueryClient } from '@tanstack/react-query';

import { patchAccountProfile } from '@/modules/account/lib/account-profile';
import { PUBLIC_PROFILES_KEY } from '@/modules/public-profile/lib/profile-key';
import {
  getSlugProblem,
  type PublicProfileUpdate,
} from '@/modules/settings/lib/public-profile-form';
import {
  getUserGetProfileQueryKey,
  userCheckSlug,
  userGetProfile,
  userUpdateProfile,
  useUserGetUserTracks,
} from '@/shared/api/generated/endpoints/user/user';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import type { CommandRun } from '@/shared/lib/command';
import { isSameValue } from '@/shared/lib/is-same-value';
import { useAddressCheck } from '@/shared/lib/use-address-check';
import { useCommand } from '@/shared/lib/use-command';

const SLUG_CHECK_KEY = ['settings', 'public-profile', 'slug'] as const;

export const CHECK_ADDRESS = 'Проверьте адрес профиля';

/** The released tracks that the member may pin. */
export const usePinnableTracks = () =>
  useUserGetUserTracks({ query: { select: ({ data }) => data ?? [] } });

/**
 * A message exists only on 'invalid', so narrow on kind before reading it. 'idle' covers every
 * case with nothing to say, including a missing answer.
 */
export type SlugState =
  { kind: 'idle' | 'checking' | 'valid' } | { kind: 'invalid'; message: string };

type SlugCheck = {
  slug: string;
  savedSlug: string | null;
  isPublic: boolean;
  /** Nothing is said of an address that nobody has touched. */
  isTouched: boolean;
  isTyping: boolean;
};

/**
 * Needs only the abort signal, so both the field's check and a command's run can call it.
 */
const askForSlug = async (slug: string, options: Pick<CommandRun, 'signal'>) =>
  (await userCheckSlug({ slug }, options)).data;

/** What is to be said of an address, once its typing rests. */
export function useSlugCheck({
  slug,
  savedSlug,
  isPublic,
  isTouched,
  isTyping,
}: SlugCheck): SlugState {
  const { isSettled, isChecking, answer } = useAddressCheck({
    address: slug,
    isTyping,
    // Keeps requests to addresses that could be accepted: 'ab' fails the local length rule and is
    // never sent, nor is the address already saved.
    isAsked: (rested) =>
      rested !== '' && rested !== savedSlug && getSlugProblem(rested, isPublic) === null,
    queryKey: SLUG_CHECK_KEY,
    ask: (rested, signal) => askForSlug(rested, { signal }),
  });

  // The order of these returns matters: silence while untouched or unsettled, then local problems,
  // then the server's word. The local rules let an empty address of a private page through, so it
  // has to stop at the check for an empty slug.
  if (!isTouched || !isSettled) return { kind: 'idle' };
  const problem = getSlugProblem(slug, isPublic);
  if (problem) return { kind: 'invalid', message: problem };
  if (!slug) return { kind: 'idle' };
  if (slug === savedSlug) return { kind: 'valid' };
  if (isChecking) return { kind: 'checking' };
  // What the server couldn't tell about is neither promised nor called taken.
  if (!answer) return { kind: 'idle' };
  return answer.available
    ? { kind: 'valid' }
    : { kind: 'invalid', message: 'Этот адрес уже занят' };
}

/**
 * Lets the failure text tell a taken address from a failed request.
 */
class SlugTakenError extends Error {}

/** Asks once more about a new address first: somebody may have taken it since. */
export function useSavePublicProfile(savedSlug: string | null) {
  const client = useQueryClient();

  // Not the question of the field, which is dropped once another address is typed.
  const requireFreeSlug = async (slug: string, run: CommandRun) => {
    if (!(await askForSlug(slug, run)).available) throw new SlugTakenError();
  };

  return useCommand({
    subject: ['settings', 'public-profile'],
    name: 'save',
    isExclusive: true,
    send: async (update: PublicProfileUpdate, run) => {
      const { publicSlug } = update;
      // An address that is absent or unchanged skips the question. A taken one throws here, before
      // anything is written.
      if (publicSlug && publicSlug !== savedSlug) await requireFreeSlug(publicSlug, run);
      const answer = await userUpdateProfile(update, run);
      // The server's values are spread last, so they win over what was sent; without an answer the
      // update stands alone.
      patchAccountProfile(client, { ...update, ...answer?.data });
    },
    // Reads the profile back and lays the update over it: if that changes nothing, the server
    // already holds every field that was sent. The fresh profile is patched in only then.
    wasCarriedOut: async (update, run) => {
      const { data } = await userGetProfile(run);
      const isSaved = isSameValue({ ...data, ...update }, data);
      if (isSaved) patchAccountProfile(client, data);
      return isSaved;
    },
    reads: [SLUG_CHECK_KEY],
    waitsFor: [getUserGetProfileQueryKey(), PUBLIC_PROFILES_KEY],
    texts: {
      done: 'Профиль сохранён',
      failed: (error) =>
        error instanceof SlugTakenError
          ? CHECK_ADDRESS
          : getRequestErrorMessage(error, 'Не удалось сохранить профиль'),
    },
  });
}
