import { keepPreviousData, type QueryKey, useQuery } from '@tanstack/react-query';

import {
  deleteSmartLink,
  fetchLinkAnalytics,
  fetchSmartLink,
  fetchSmartLinks,
  type LinkStatsRange,
  type SmartLink,
  updateSmartLink,
} from '@/modules/smart-links/lib/smart-links-api';
import { SMART_LINKS_KEY } from '@/modules/smart-links/lib/smart-links-key';
import { queryClient } from '@/shared/api/query-client';
import { STAND_IN_MS } from '@/shared/api/use-paged-list';
import { toDeletion } from '@/shared/lib/deletion';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';

export const SMART_LINK_LIST_KEY = [...SMART_LINKS_KEY, 'list'];

export const getSmartLinkKey = (id: string): QueryKey => [...SMART_LINKS_KEY, 'link', id];

/** The user's links, asked for anew by every view that opens. */
export const useSmartLinks = () =>
  useQuery({
    queryKey: SMART_LINK_LIST_KEY,
    queryFn: ({ signal }) => fetchSmartLinks({ signal }),
    refetchOnMount: 'always',
  });

export const useSmartLink = (id: string) =>
  useQuery({
    queryKey: getSmartLinkKey(id),
    queryFn: ({ signal }) => fetchSmartLink(id, { signal }),
  });

/** The figures of the last range stand in for those of a new one, for a moment. */
export function useLinkAnalytics({ linkId, range }: { linkId: string; range: LinkStatsRange }) {
  const { data, error, isPlaceholderData } = useQuery({
    queryKey: [...SMART_LINKS_KEY, 'analytics', linkId, range],
    queryFn: ({ signal }) => fetchLinkAnalytics({ linkId, range }, signal),
    placeholderData: keepPreviousData,
  });
  const isStandInOver = useDelayedFlag(isPlaceholderData, STAND_IN_MS);
  return { data: isStandInOver ? undefined : data, error };
}

/** Loads again what is on screen of the user's links, and the rest when it is next shown. */
export const refreshSmartLinks = (): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: SMART_LINKS_KEY });

/** Shows a link as the service answered it. A load that is older would bring back the last state. */
export async function keepSmartLink(link: SmartLink): Promise<SmartLink> {
  const queryKey = getSmartLinkKey(link.id);
  await queryClient.cancelQueries({ queryKey });
  queryClient.setQueryData(queryKey, link);
  return link;
}

/** Commands about one link reach the service in the order of the presses. */
export const getLinkSubject = (id: string): QueryKey => ['smart-link', id];

/** Publishes a draft, or hides a page. */
export const usePublishToggle = ({ id, isPublished }: Pick<SmartLink, 'id' | 'isPublished'>) =>
  useCommand({
    subject: getLinkSubject(id),
    name: 'publish',
    send: async (wanted: boolean, run) =>
      keepSmartLink(await updateSmartLink(id, { isPublished: wanted }, run)),
    reads: [SMART_LINK_LIST_KEY],
    wasCarriedOut: async (wanted, run) =>
      (await keepSmartLink(await fetchSmartLink(id, run))).isPublished === wanted,
    texts: {
      done: (link, wanted) =>
        (link?.isPublished ?? wanted) ? 'Страница опубликована' : 'Страница скрыта',
      failed: isPublished ? 'Не удалось скрыть страницу' : 'Не удалось опубликовать страницу',
    },
  });

const DELETED = 'Ссылка удалена';

/** The link itself isn't read again: it is forgotten once its screen has gone. */
export const useDeleteSmartLink = (id: string) =>
  useCommand({
    subject: getLinkSubject(id),
    name: 'delete',
    ...toDeletion((_, run) => deleteSmartLink(id, run)),
    reads: [SMART_LINK_LIST_KEY],
    onDone: () => showToast(DELETED),
    texts: {
      done: DELETED,
      anyFailure: 'Не удалось удалить ссылку. Попробуйте ещё раз.',
    },
  });
