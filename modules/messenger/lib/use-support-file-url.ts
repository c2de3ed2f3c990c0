import { queryOptions, useQuery } from '@tanstack/react-query';

import {
  getSupportDownloadFileQueryKey,
  supportDownloadFile,
} from '@/shared/api/generated/endpoints/support/support';

/** The server signs an address for longer than this. */
const ADDRESS_LIFE_MS = 45 * 60 * 1000;

/** The address under which the picture or file of a support message can be loaded for a while. */
export const supportFileQuery = (messageId: string) =>
  queryOptions({
    queryKey: getSupportDownloadFileQueryKey(messageId),
    queryFn: async ({ signal }) =>
      (await supportDownloadFile(messageId, { signal })).data.downloadUrl,
    staleTime: ADDRESS_LIFE_MS,
    gcTime: ADDRESS_LIFE_MS,
  });

export const useSupportFileUrl = (messageId: string) => useQuery(supportFileQuery(messageId));
