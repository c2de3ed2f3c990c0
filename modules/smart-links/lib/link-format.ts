import type { SmartLink, SmartLinkKind } from '@/modules/smart-links/lib/smart-links-api';
import { ApiError } from '@/shared/api/http-client';
import { formatDay } from '@/shared/lib/day-format';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { formatDate } from '@/shared/lib/read-date';

type LinkAddress = Pick<SmartLink, 'domain' | 'slug'>;

export const getLinkAddress = ({ domain, slug }: LinkAddress): string => `${domain}/${slug}`;

export const getPublicLinkUrl = (link: LinkAddress): string => `https://${getLinkAddress(link)}`;

export const LINK_KIND_LABELS: Record<SmartLinkKind, string> = {
  release: 'Страница релиза',
  concert: 'Страница концерта',
  tour: 'Страница тура',
  podcast: 'Страница подкаста',
  playlist: 'Страница плейлиста',
};

/** A kind that the app doesn't know yet is a page all the same. */
export const getKindLabel = (kind: SmartLinkKind): string => LINK_KIND_LABELS[kind] ?? 'Страница';

export const formatLinkDate = (iso: string): string =>
  formatDate(iso, (date) => formatDay(date, 'short'));

export function describeLinkSubtitle(link: LinkAddress & Pick<SmartLink, 'artistName'>): string {
  const artist = link.artistName?.trim();
  return artist ? `${artist} · ${getLinkAddress(link)}` : getLinkAddress(link);
}

const NO_RATE = '—';

/** To one decimal, which is left out when it is 0. */
export const formatCtr = (clicks: number, views: number): string =>
  views > 0 ? `${Math.round((clicks / views) * 100 * 10) / 10}%` : NO_RATE;

export const formatUniqueShare = (uniqueViews: number, views: number): string =>
  views > 0 ? `${Math.round((uniqueViews / views) * 100)}% от просмотров` : NO_RATE;

export const describeAllTime = (allTimeViews: number, allTimeClicks: number): string =>
  `За всё время: ${pluralizeRu(allTimeViews, ['просмотр', 'просмотра', 'просмотров'])} · ` +
  pluralizeRu(allTimeClicks, ['клик', 'клика', 'кликов']);

/** The service refuses to save a page under the address of another. */
export const isAddressTaken = (error: unknown): boolean =>
  error instanceof ApiError && error.status === 409;

/** The page was deleted, or is somebody else's. */
export const isMissingLink = (error: unknown): boolean =>
  error instanceof ApiError && (error.status === 403 || error.status === 404);
