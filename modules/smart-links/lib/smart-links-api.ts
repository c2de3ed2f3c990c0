import { httpClient } from '@/shared/api/http-client';
import { bareList, requirePromised } from '@/shared/api/promised-answer';
import { ENV } from '@/shared/config/env';

const BASE_URL = `${ENV.smartLinksUrl}/api/v1`;

/** One landing page. The service answers without an envelope. */
export type SmartLink = {
  id: string;
  domain: string;
  slug: string;
  upc: string | null;
  /** The release that the page was made for. */
  sourceReleaseId: string | null;
};

export const fetchSmartLinks = async (signal?: AbortSignal): Promise<SmartLink[]> =>
  requirePromised(await httpClient(`${BASE_URL}/links`, { signal }), bareList<SmartLink>());
