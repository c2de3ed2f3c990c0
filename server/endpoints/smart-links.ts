import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { get } from '@/server/core/endpoint';

/** The smart-link service: a server of its own, whose answers have no envelope. */
export const smartLinks = {
  fetchSmartLinks: get('/v1/links', ({ account }): SmartLink[] => account.smartLinks),
};
