import { useQuery } from '@tanstack/react-query';
import { useId, useRef } from 'react';

import { applyLinkChanges } from '@/modules/smart-links/lib/link-changes';
import { isAddressTaken } from '@/modules/smart-links/lib/link-format';
import { isSlugWellFormed, normalizeSlug } from '@/modules/smart-links/lib/slug';
import {
  createValuesFromLink,
  type SmartLinkChanges,
  type SmartLinkFormValues,
  toCreatePayload,
  toUpdatePayload,
} from '@/modules/smart-links/lib/smart-link-editor';
import { getLinkSubject, keepSmartLink } from '@/modules/smart-links/lib/smart-link-queries';
import {
  checkSlug,
  createSmartLink,
  fetchReminderCounts,
  fetchSmartLink,
  fetchSmartLinks,
  fetchVuduvuRelease,
  type SlugAvailability,
  type SmartLink,
  updateSmartLink,
} from '@/modules/smart-links/lib/smart-links-api';
import { SMART_LINKS_KEY } from '@/modules/smart-links/lib/smart-links-key';
import type { CommandRun } from '@/shared/lib/command';
import { isAnswerLost } from '@/shared/lib/lost-answer';
import { showToast } from '@/shared/lib/show-toast';
import { type AddressCheck, useAddressCheck } from '@/shared/lib/use-address-check';
import { useCommand } from '@/shared/lib/use-command';

export type LinkAddress = Pick<SmartLink, 'slug' | 'domain'>;

export type AddressState = Pick<AddressCheck<SlugAvailability>, 'isSettled' | 'isChecking'> & {
  isSavedAddress: boolean;
  /** Null as long as nobody knows. */
  availability: SlugAvailability | null;
};

/** Asks whether an address is free. */
export function useSlugAvailability({
  slug,
  domain,
  savedAddress,
}: LinkAddress & { savedAddress: LinkAddress | null }): AddressState {
  const isSaved = (address: string) =>
    savedAddress?.slug === address && savedAddress.domain === domain;

  const { rested, answer, ...state } = useAddressCheck({
    address: normalizeSlug(slug),
    isAsked: (address) => isSlugWellFormed(address) && !isSaved(address),
    queryKey: [...SMART_LINKS_KEY, 'slug', domain],
    ask: (address, signal) => checkSlug({ slug: address, domain }, signal),
  });

  return { ...state, isSavedAddress: isSaved(rested), availability: answer };
}

/** Who waits for the release day; a new link has nobody yet. */
export const useReminderCounts = (linkId: string | null) =>
  useQuery({
    queryKey: [...SMART_LINKS_KEY, 'reminders', linkId],
    queryFn: ({ signal }) => fetchReminderCounts(linkId ?? '', signal),
    enabled: linkId !== null,
  });

/** The release that a new link begins with. Without it the link begins empty, so it is asked for once. */
export const useVuduvuRelease = (releaseId: string | null) =>
  useQuery({
    queryKey: [...SMART_LINKS_KEY, 'vuduvu-release', releaseId],
    queryFn: ({ signal }) => fetchVuduvuRelease(releaseId ?? '', signal),
    enabled: releaseId !== null,
    retry: false,
  });

const isEmpty = (changes: SmartLinkChanges): boolean => Object.keys(changes).length === 0;

export const hasChanges = (values: SmartLinkFormValues, link: SmartLink): boolean =>
  !isEmpty(toUpdatePayload(values, link));

const findCreated = async (
  values: SmartLinkFormValues,
  run: CommandRun,
): Promise<SmartLink | undefined> =>
  (await fetchSmartLinks(run)).find((link) => !hasChanges(values, link));

/** What the form and the service last agreed on. */
export type SavedLink = {
  /** Null for a new link. */
  link: SmartLink | null;
  values: SmartLinkFormValues;
};

type SmartLinkSaving = { saved: SavedLink; sourceReleaseId: string | null };

/** Creates the link of a form, or sends what its user changed. */
export function useSaveSmartLink({ saved, sourceReleaseId }: SmartLinkSaving) {
  const { link, values: found } = saved;
  // An editor that is opened anew has nothing to do with what the last one still sends.
  const editorId = useId();
  const done = link ? 'Сохранено' : 'Ссылка создана';
  const hasLostAnswer = useRef(false);

  const create = async (values: SmartLinkFormValues, run: CommandRun) => {
    try {
      return await createSmartLink(toCreatePayload(values, sourceReleaseId), run);
    } catch (error) {
      // The link that an earlier attempt made unheard may be the one that has the address.
      const mayExist = hasLostAnswer.current && isAddressTaken(error);
      const created = mayExist && (await findCreated(values, run).catch(() => null));
      if (created) return created;
      hasLostAnswer.current ||= run.signal.aborted || isAnswerLost(error);
      throw error;
    }
  };

  const getMissingChanges = (own: SmartLinkFormValues, stored: SmartLink) =>
    toUpdatePayload(applyLinkChanges({ own, found, stored: createValuesFromLink(stored) }), stored);

  const update = async (values: SmartLinkFormValues, { id }: SmartLink, run: CommandRun) => {
    // The service adds buttons by itself, and a change of one replaces them all.
    const stored = await fetchSmartLink(id, run);
    const changes = getMissingChanges(values, stored);
    return isEmpty(changes) ? stored : updateSmartLink(id, changes, run);
  };

  return useCommand({
    subject: getLinkSubject(link?.id ?? editorId),
    name: `save by ${editorId}`,
    send: async (values: SmartLinkFormValues, run) =>
      keepSmartLink(await (link ? update(values, link, run) : create(values, run))),
    wasCarriedOut: async (values, run) => {
      if (!link) return (await findCreated(values, run)) ?? false;
      const stored = await fetchSmartLink(link.id, run);
      return isEmpty(getMissingChanges(values, stored)) && stored;
    },
    reads: [SMART_LINKS_KEY],
    onDone: () => showToast(done),
    texts: { done, failed: link ? 'Не удалось сохранить' : 'Не удалось создать ссылку' },
  });
}
