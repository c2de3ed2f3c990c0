/*
 * Builds the landing pages that the seeded artist starts with, partly from the releases passed in.
 * Each goes through makePage, which derives the id, slug, artwork and visits from one key and lays
 * the given fields over the defaults. The four pages differ in kind, publication, reminders,
 * traffic and dead addresses.
 */
import type { SmartLink, SmartLinkTarget } from '@/modules/smart-links/lib/smart-links-api';
import { daysAgo, daysFromNow } from '@/server/core/dates';
import type { LinkPage } from '@/server/smart-links/link-pages';
import { listPlatformAddresses, toStorageAddress } from '@/server/smart-links/source-releases';
import { seedVisits } from '@/server/smart-links/visits';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

type GivenPage = Partial<SmartLink> & {
  /**
   * Has to be unique among these pages, as the id and the default slug are made from it.
   */
  key: string;
  title: string;
  /** In days. */
  age: number;
  visitsADay?: number;
  reminders?: LinkPage['reminders'];
};

/**
 * The position in the list becomes sortOrder, counted from 0.
 */
const listTargets = (key: string, platforms: string[]): SmartLinkTarget[] =>
  platforms.map((platform, sortOrder) => ({
    platform,
    url: `https://${platform}.example.com/${key}`,
    title: null,
    color: null,
    stage: null,
    sortOrder,
  }));

function makePage({ key, age, visitsADay = 0, reminders, ...given }: GivenPage): LinkPage {
  // Defaults to an empty list because the platforms are read from it even when a page gives no
  // targets.
  const { targets = [] } = given;
  const platforms = targets.map(({ platform }) => platform);
  // Given fields override the defaults, as artworkUrl: null does for the concert. The targets
  // follow them so that the link has an array even if none was given. The key, age, visitsADay and
  // reminders were split off in the parameters and don't end up in the link.
  return {
    link: {
      id: `link-${key}`,
      kind: 'release',
      domain: 'dorudi.example',
      slug: key,
      artistName: 'Лея Норд',
      artworkUrl: toStorageAddress(`covers/${key}.jpg`),
      releaseDate: null,
      upc: null,
      sourceReleaseId: null,
      isPublished: true,
      createdAt: daysAgo(age),
      content: null,
      deadUrls: null,
      ...given,
      targets,
    },
    visits: seedVisits({ key, age, visitsADay, platforms }),
    reminders: reminders ?? { telegram: 0, email: 0 },
  };
}

/** The latest first. One was made for its release, another only shares the UPC with its own. */
export function seedLinkPages(releases: Release[]): LinkPage[] {
  // The releases must include first-snow, paper-boats and night-train: reading a field of a
  // missing one throws, and no page is seeded.
  const getRelease = (key: string) => releases.find(({ id }) => id === `release-${key}`)!;
  const boats = getRelease('paper-boats');
  // These are the release's own platform addresses. At least three are needed, since deadUrls
  // below is keyed by the second and the third.
  const boatTargets = Object.entries(listPlatformAddresses(boats)).map(
    ([platform, url], sortOrder) => ({ platform, url, sortOrder }),
  );
  return [
    makePage({
      key: 'polus-concert',
      kind: 'concert',
      title: 'Большой зимний концерт в клубе «Полюс»',
      age: 2,
      artworkUrl: null,
      isPublished: false,
      targets: listTargets('polus-concert', ['tickets', 'yandexafisha']),
    }),
    makePage({
      key: 'first-snow',
      title: 'Первый снег',
      age: 5,
      releaseDate: daysFromNow(31).slice(0, 10),
      upc: getRelease('first-snow').upc,
      sourceReleaseId: getRelease('first-snow').id,
      targets: listTargets('first-snow', ['yandex', 'vk']).map((target, index) => ({
        ...target,
        stage: index === 0 ? 'presave' : null,
      })),
      content: { reminders: { telegram: true, email: false } },
      reminders: { telegram: 3, email: 0 },
    }),
    makePage({
      key: 'paper-boats',
      title: boats.name ?? '',
      age: 36,
      visitsADay: 45,
      releaseDate: boats.releaseDate,
      upc: boats.upc,
      sourceReleaseId: boats.id,
      targets: boatTargets,
      content: { reminders: { telegram: true, email: true } },
      // One is dead; the other was away once.
      deadUrls: { [boatTargets[2]!.url]: 2, [boatTargets[1]!.url]: 1 },
    }),
    makePage({
      key: 'night-train',
      title: 'Ночной поезд',
      age: 33,
      visitsADay: 4,
      upc: getRelease('night-train').upc,
      targets: listTargets('night-train', ['yandex', 'spotify']),
    }),
  ];
}
