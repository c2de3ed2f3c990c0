import { File } from 'expo-file-system';

import type {
  SmartLinkChanges,
  SmartLinkCreateBody,
} from '@/modules/smart-links/lib/smart-link-editor';
import { httpStatusMessage } from '@/shared/api/error-messages';
import { ApiError, httpClient, type RequestOptions } from '@/shared/api/http-client';
import { bareList, bareRecord, requirePromised, unread } from '@/shared/api/promised-answer';
import { buildPath, buildQueryString } from '@/shared/api/rest-address';
import type { UploadWatch } from '@/shared/api/send-file';
import {
  createUploadFailure,
  parseUploadBody,
  uploadWithSession,
} from '@/shared/api/session-upload';
import { ENV } from '@/shared/config/env';

const BASE_URL = `${ENV.smartLinksUrl}/api/v1`;

export type SmartLinkKind = 'release' | 'concert' | 'tour' | 'podcast' | 'playlist';

/** What a button does before the release day. */
export type TargetStage = 'presave' | 'follow';

/** One platform button of a page. */
export type SmartLinkTarget = {
  platform: string;
  url: string;
  title?: string | null;
  color?: string | null;
  stage?: TargetStage | null;
  sortOrder: number;
};

export type ReminderChannels = { telegram: boolean; email: boolean };

/** What else a page keeps beside its reminders is the service's own. */
export type SmartLinkContent = { reminders?: ReminderChannels | null; [member: string]: unknown };

/** One landing page. The service answers without an envelope. */
export type SmartLink = {
  id: string;
  kind: SmartLinkKind;
  domain: string;
  slug: string;
  title: string;
  artistName: string | null;
  artworkUrl?: string | null;
  releaseDate?: string | null;
  upc: string | null;
  /** The release that the page was made for. */
  sourceReleaseId: string | null;
  /** Others see the page; else it is a draft. */
  isPublished: boolean;
  createdAt: string;
  /** Like the clicks a number, or its text. */
  views?: number | string | null;
  clicks?: number | string | null;
  targets: SmartLinkTarget[];
  content?: SmartLinkContent | null;
  /** How often the service found nothing at a button's address. */
  deadUrls?: Record<string, number> | null;
};

export type LinkStatsRange = '7d' | '30d' | '90d';

export type SmartLinkAnalytics = {
  totals: {
    views: number;
    uniqueViews: number;
    clicks: number;
    ctr: number;
    allTimeViews: number;
    allTimeClicks: number;
  };
  series: { day: string; views: number; clicks: number }[];
  platforms: { platform: string; clicks: number }[];
  sources: { source: string; views: number }[];
  countries: { country: string; views: number }[];
  devices: { device: string; views: number }[];
};

/** How many listeners wait for the release day on each channel. */
export type ReminderCounts = { telegram: number; email: number };

export type SlugAvailability = { available: boolean; reason?: string };

/** By platform. */
type PlatformLinks = Record<string, string>;

export type UpcLookupResult = {
  found: boolean;
  title?: string | null;
  artistName?: string | null;
  artworkUrl?: string | null;
  links?: PlatformLinks | null;
};

/** A release of the user's catalogue, as the service describes it. */
export type SourceRelease = {
  title: string;
  artistName?: string | null;
  artworkUrl?: string | null;
  releaseDate?: string | null;
  upc?: string | null;
  links: PlatformLinks;
};

const smartLink = bareRecord<SmartLink>('id', 'targets[]');

/** Signs that could lead an id out of its place in an address. */
const FOREIGN_ID = /^\.*$|[/\\?#%]/;

/** Whether a text from a link or a push can be an id at all. */
export const isRecordId = (id: unknown): id is string =>
  typeof id === 'string' && !FOREIGN_ID.test(id);

/** An id that can't be one names nothing, and nobody has to be asked. */
function getUrl(path: string, id: string): string {
  if (!isRecordId(id)) throw new ApiError(404, undefined, httpStatusMessage(404));
  return BASE_URL + buildPath(path, [id]);
}

const sendJson = (url: string, body: object, options: RequestOptions): Promise<unknown> =>
  httpClient(url, {
    ...options,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });

export const fetchSmartLinks = async (options?: RequestOptions): Promise<SmartLink[]> =>
  requirePromised(await httpClient(`${BASE_URL}/links`, options), bareList<SmartLink>('id'));

export const fetchSmartLink = async (id: string, options?: RequestOptions): Promise<SmartLink> =>
  requirePromised(await httpClient(getUrl('/links/{id}', id), options), smartLink);

export async function fetchLinkAnalytics(
  { linkId, range }: { linkId: string; range: LinkStatsRange },
  signal?: AbortSignal,
): Promise<SmartLinkAnalytics> {
  const url = getUrl('/links/{id}/analytics', linkId) + buildQueryString({ range });
  return requirePromised(
    await httpClient(url, { signal }),
    bareRecord<SmartLinkAnalytics>(
      'totals',
      'series[].day',
      'platforms[].platform',
      'sources[].source',
      'countries[].country',
      'devices[].device',
    ),
  );
}

export const fetchReminderCounts = async (
  linkId: string,
  signal?: AbortSignal,
): Promise<ReminderCounts> =>
  requirePromised(
    await httpClient(getUrl('/links/{id}/reminders', linkId), { signal }),
    bareRecord<ReminderCounts>(),
  );

export const fetchVuduvuRelease = async (
  releaseId: string,
  signal?: AbortSignal,
): Promise<SourceRelease> =>
  requirePromised(
    await httpClient(getUrl('/vuduvu/releases/{id}', releaseId), { signal }),
    bareRecord<SourceRelease>('links'),
  );

export const checkSlug = async (
  { slug, domain }: Pick<SmartLink, 'slug' | 'domain'>,
  signal?: AbortSignal,
): Promise<SlugAvailability> =>
  requirePromised(
    await httpClient(`${BASE_URL}/links/slug-available${buildQueryString({ slug, domain })}`, {
      signal,
    }),
    bareRecord<SlugAvailability>(),
  );

export const lookupUpc = async (upc: string): Promise<UpcLookupResult> =>
  requirePromised(
    await httpClient(getUrl('/links/lookup/upc/{upc}', upc)),
    bareRecord<UpcLookupResult>(),
  );

export const createSmartLink = async (
  payload: SmartLinkCreateBody,
  options?: RequestOptions,
): Promise<SmartLink> =>
  requirePromised(
    await sendJson(`${BASE_URL}/links`, payload, { ...options, method: 'POST' }),
    smartLink,
  );

export const updateSmartLink = async (
  id: string,
  changes: SmartLinkChanges | Pick<SmartLink, 'isPublished'>,
  options?: RequestOptions,
): Promise<SmartLink> =>
  requirePromised(
    await sendJson(getUrl('/links/{id}', id), changes, { ...options, method: 'PATCH' }),
    smartLink,
  );

export const deleteSmartLink = async (id: string, options?: RequestOptions): Promise<unknown> =>
  requirePromised(
    await httpClient(getUrl('/links/{id}', id), { ...options, method: 'DELETE' }),
    unread,
  );

/** Yields the address of the stored artwork. */
export async function uploadArtwork(uri: string, watch?: UploadWatch): Promise<string> {
  const { status, body: text } = await uploadWithSession(new File(uri), {
    ...watch,
    url: `${BASE_URL}/uploads/artwork`,
    httpMethod: 'POST',
    fieldName: 'file',
    mimeType: 'image/jpeg',
  });
  const body = parseUploadBody(text) as { url?: unknown } | null;
  if (status < 300 && typeof body?.url === 'string') return body.url;
  throw createUploadFailure(status, body, httpStatusMessage(status));
}
