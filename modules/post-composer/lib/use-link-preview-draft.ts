import { useState } from 'react';

import { toLinkPreview } from '@/modules/posts/lib/post-mappers';
import { useLinkPreviewGetPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import { useDebouncedValue } from '@/shared/lib/use-debounced-value';

const REST_MS = 600;
const FRESH_MS = 10 * 60 * 1000;

/** The preview of the first link of a text, once the link has rested; nothing where none may show. */
export function useLinkPreviewDraft(firstLink: string | null, isAllowed: boolean) {
  const [dismissedLink, setDismissedLink] = useState<string | null>(null);
  const restedLink = useDebouncedValue(firstLink, REST_MS);
  const link = isAllowed && firstLink !== dismissedLink ? firstLink : null;
  const isAsked = link !== null && link === restedLink;

  const { data, isFetching } = useLinkPreviewGetPreview(
    { url: restedLink ?? '' },
    {
      query: {
        select: ({ data }) => toLinkPreview(data),
        enabled: isAsked,
        staleTime: FRESH_MS,
        retry: false,
      },
    },
  );

  return {
    preview: (isAsked && data) || null,
    isLoading: link !== null && (!isAsked || isFetching),
    /** Sent also when the preview can't be loaded: the server may have more luck. */
    linkPreviewUrl: link,
    dismiss: () => setDismissedLink(firstLink),
  };
}
