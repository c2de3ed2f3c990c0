import { useQuery } from '@tanstack/react-query';
import { useId } from 'react';

import { isAddressTaken } from '@/modules/smart-links/lib/link-format';
import { applyOwnChanges } from '@/modules/smart-links/lib/own-changes';
import { isSlugWellFormed, normalizeSlug } from '@/modules/smart-links/lib/slug';
import {
  createValuesFromLink,
  type SmartLinkChanges,
  type SmartLinkFormValues,
  toCreatePayload,
  toUpdatePayload,
} from '@/modules/smart-links/lib/smart-link-editor';
import {
  getLinkSubject,
  keepSmartLink,
  SMART_LINKS_KEY,
} from '@/modules/smart-links/lib/smart-link-queries';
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
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';
import { useDebouncedValue } from '@/shared/lib/use-debounced-value';

const TYPING_PAUSE_MS = 500;

export type LinkAddress = Pick<SmartLink, 'slug' | 'domain'>;

export type AddressState = {
  /** The typing has rested: what follows is about the address as it stands. */
  isSettled: boolean;
  isSavedAddress: boolean;
  /** Null as long as nobody knows. */
  availability: SlugAvailability | null;
  isChecking: boolean;
};

/** Asks whether an address is free once its typing rests. Each has an answer of its own. */
export function useSlugAvailability({
  slug,
  domain,
  savedAddress,
}: LinkAddress & { savedAddress: LinkAddress | null }): AddressState {
  const address = normalizeSlug(slug);
  const rested = useDebouncedValue(address, TYPING_PAUSE_MS);
  const isSavedAddress = savedAddress?.slug === rested && savedAddress.domain === domain;
  const isAsked = isSlugWellFormed(rested) && !isSavedAddress;

  const { data, isError, isFetching } = useQuery({
    queryKey: [...SMART_LINKS_KEY, 'slug', domain, rested],
    queryFn: ({ signal }) => checkSlug({ slug: rested, domain }, signal),
    enabled: isAsked,
    staleTime: 0,
  });

  return {
    isSettled: rested === address,
    isSavedAddress,
    availability: isAsked && data && !isError ? data : null,
    isChecking: isAsked && isFetching,
  };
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

const findCreated = async (values: SmartLinkFormValues): Promise<SmartLink | undefined> =>
  (await fetchSmartLinks()).find((link) => !hasChanges(values, link));

async function create(values: SmartLinkFormValues, sourceReleaseId: string | null) {
  try {
    return await createSmartLink(toCreatePayload(values, sourceReleaseId));
  } catch (error) {
    // The address may be taken by this very link: the answer to an earlier attempt was lost then.
    const created = isAddressTaken(error) && (await findCreated(values).catch(() => undefined));
    if (created) return created;
    throw error;
  }
}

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

  const getMissingChanges = (own: SmartLinkFormValues, stored: SmartLink) =>
    toUpdatePayload(applyOwnChanges({ own, found, stored: createValuesFromLink(stored) }), stored);

  const update = async (values: SmartLinkFormValues, { id }: SmartLink) => {
    // The service adds buttons by itself, and a change of one replaces them all.
    const stored = await fetchSmartLink(id);
    const changes = getMissingChanges(values, stored);
    return isEmpty(changes) ? stored : updateSmartLink({ linkId: id, changes });
  };

  return useCommand({
    subject: getLinkSubject(link?.id ?? editorId),
    name: `save by ${editorId}`,
    send: async (values: SmartLinkFormValues) =>
      keepSmartLink(await (link ? update(values, link) : create(values, sourceReleaseId))),
    wasCarriedOut: async (values) => {
      if (!link) return (await findCreated(values)) ?? false;
      const stored = await fetchSmartLink(link.id);
      return isEmpty(getMissingChanges(values, stored)) && stored;
    },
    reads: [SMART_LINKS_KEY],
    onDone: () => showToast(done),
    texts: { done, failed: link ? 'Не удалось сохранить' : 'Не удалось создать ссылку' },
  });
}
