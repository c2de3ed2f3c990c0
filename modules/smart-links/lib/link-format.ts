import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';

export const getLinkAddress = ({ domain, slug }: Pick<SmartLink, 'domain' | 'slug'>): string =>
  `${domain}/${slug}`;
