/*
 * Runs the smart-link service: creating, changing and removing landing pages, checking addresses,
 * finding releases and reporting on visits. Pages live in the personal slice behind getLinkPages.
 * Handlers for one page fetch it through requirePage, which gives 403 for another person's page
 * and 404 for an unknown id, and an address is checked before a page is stored under it.
 * toSmartLink turns a stored page into the answer, with counts in place of visits.
 */
import { randomUUID } from 'node:crypto';

import type {
  SmartLinkChanges,
  SmartLinkCreateBody,
} from '@/modules/smart-links/lib/smart-link-editor';
import type {
  ReminderCounts,
  SlugAvailability,
  SmartLink,
  SmartLinkAnalytics,
  SourceRelease,
  UpcLookupResult,
} from '@/modules/smart-links/lib/smart-links-api';
import { del, get, patch, post, type SignedInCall } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { storeImage } from '@/server/files/upload';
import { getCatalogue, listAllReleases } from '@/server/releases/catalogue';
import { checkAddress, requireFreeAddress } from '@/server/smart-links/link-addresses';
import {
  getLinkPages,
  type LinkPage,
  requirePage,
  toSmartLink,
} from '@/server/smart-links/link-pages';
import {
  describeFound,
  describeRelease,
  toStorageAddress,
} from '@/server/smart-links/source-releases';
import { isStatsRange, reportVisits } from '@/server/smart-links/visits';

/**
 * The nulls come before the body and can be overridden; id, isPublished and createdAt come after
 * it, so a new page starts hidden whatever the body holds.
 */
const createPage = (body: SmartLinkCreateBody): LinkPage => ({
  link: {
    artistName: null,
    artworkUrl: null,
    releaseDate: null,
    upc: null,
    sourceReleaseId: null,
    ...body,
    id: randomUUID(),
    isPublished: false,
    createdAt: new Date().toISOString(),
  },
  visits: [],
  reminders: { telegram: 0, email: 0 },
});

type LinkPath = '/links/{linkId}';

const pages = {
  fetchSmartLinks: get('/links', ({ me }): SmartLink[] => getLinkPages(me).pages.map(toSmartLink)),

  createSmartLink: post(
    '/links',
    ({ me, state, body }: SignedInCall<SmartLinkCreateBody>): SmartLink => {
      // Throws before the page is made, so a refused address leaves the list as it was.
      requireFreeAddress(state, body);
      const page = createPage(body);
      // Goes to the front, which keeps the latest first.
      getLinkPages(me).pages.unshift(page);
      return toSmartLink(page);
    },
  ),

  /** Also publishes and hides. */
  updateSmartLink: patch(
    '/links/{linkId}',
    ({
      me,
      state,
      path,
      body,
    }: SignedInCall<SmartLinkChanges & { isPublished?: boolean }, LinkPath>): SmartLink => {
      const page = requirePage(state, me, path.linkId);
      // The merged link is checked, not the body: a body with just isPublished still needs a slug
      // and a domain for the check, and the page's own id keeps it from clashing with itself. The
      // page is replaced only once the check has passed.
      const changed = { ...page.link, ...body };
      requireFreeAddress(state, changed);
      page.link = changed;
      return toSmartLink(page);
    },
  ),

  deleteSmartLink: del('/links/{linkId}', ({ me, state, path }): void => {
    const page = requirePage(state, me, path.linkId);
    const own = getLinkPages(me);
    // Comparing by identity works because requirePage returned the very object held in this list.
    own.pages = own.pages.filter((other) => other !== page);
  }),
};

/** Before the pages themselves: their words stand where an id would. */
const lookups = {
  checkSlug: get('/links/slug-available', ({ state, query }): SlugAvailability => {
    const { slug = '', domain = '' } = query;
    // No id is passed, so an address held by one of the caller's own pages is reported as taken
    // too.
    return checkAddress(state, { slug, domain });
  }),

  lookupUpc: get('/links/lookup/upc/{upc}', ({ state, path }): UpcLookupResult => {
    // Looks beyond the caller's own releases, but only at live ones. No match is an ordinary
    // answer here, not a 404.
    const release = listAllReleases(state).find(({ upc, isLive }) => isLive && upc === path.upc);
    return release ? describeFound(release) : { found: false };
  }),

  fetchVuduvuRelease: get('/vuduvu/releases/{releaseId}', ({ me, path }): SourceRelease => {
    // Searches the caller's own catalogue, so another person's release gives the same 404 as an
    // unknown id.
    const release = getCatalogue(me).releases.find(({ id }) => id === path.releaseId);
    if (!release) throw new Refusal(404, 'Release not found');
    return describeRelease(release);
  }),
};

const reports = {
  fetchSmartLink: get('/links/{linkId}', ({ me, state, path }): SmartLink =>
    toSmartLink(requirePage(state, me, path.linkId)),
  ),

  fetchLinkAnalytics: get(
    '/links/{linkId}/analytics',
    ({ me, state, path, query }): SmartLinkAnalytics => {
      // Comes before the page is looked up, so a bad range gives 400 even for an unknown link.
      if (!isStatsRange(query.range)) throw new Refusal(400, 'Unknown range');
      return reportVisits(requirePage(state, me, path.linkId).visits, query.range);
    },
  ),

  fetchReminderCounts: get(
    '/links/{linkId}/reminders',
    ({ me, state, path }): ReminderCounts => requirePage(state, me, path.linkId).reminders,
  ),
};

const uploadArtwork = post('/uploads/artwork', async (call): Promise<{ url: string }> => {
  // This only stores the picture: no page changes until the returned url is saved as its
  // artworkUrl by another call.
  const { key } = await storeImage(call, 'smart-links');
  return { url: toStorageAddress(key) };
});

/** The smart-link service: a server of its own, whose answers have no envelope. */
export const smartLinks = {
  base: '/api/v1',
  endpoints: { ...lookups, ...pages, ...reports, uploadArtwork },
  control: {
    /** The service finds the release of a page on another platform by itself. */
    findPlatform: (state: State, linkId: string, platform: string): void => {
      // There is no caller here, so the pages of all people are searched.
      const page = state.people
        .flatMap((person) => getLinkPages(person).pages)
        .find(({ link }) => link.id === linkId);
      if (!page) throw new Error(`No link ${linkId}`);
      const url = `https://${platform}.example.com/${linkId}`;
      const { targets } = page.link;
      // Makes a new link and a new array, since toSmartLink hands out the targets array itself and
      // a push would show in answers already made. After two targets the new one gets sortOrder 2.
      page.link = {
        ...page.link,
        targets: [...targets, { platform, url, sortOrder: targets.length }],
      };
    },
  },
} satisfies Family;
