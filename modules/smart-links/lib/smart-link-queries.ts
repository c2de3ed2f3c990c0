import { useQuery } from '@tanstack/react-query';

import { fetchSmartLinks } from '@/modules/smart-links/lib/smart-links-api';

/** The user's links, asked for anew by every view that opens. */
export const useSmartLinks = () =>
  useQuery({
    queryKey: ['smart-links', 'list'],
    queryFn: ({ signal }) => fetchSmartLinks(signal),
    refetchOnMount: 'always',
  });
