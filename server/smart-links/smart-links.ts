import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { get } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { createPersonalSlice } from '@/server/core/slices';
import { getCatalogue } from '@/server/releases/catalogue';
import { seedSmartLinks } from '@/server/smart-links/seed-smart-links';

const getSmartLinks = createPersonalSlice<{ links: SmartLink[] }>(() => ({ links: [] }), {
  artist: (artist) => ({ links: seedSmartLinks(getCatalogue(artist).releases) }),
});

/** The smart-link service: a server of its own, whose answers have no envelope. */
export const smartLinks = {
  base: '/api/v1',
  endpoints: {
    fetchSmartLinks: get('/links', ({ me }) => getSmartLinks(me).links),
  },
} satisfies Family;
