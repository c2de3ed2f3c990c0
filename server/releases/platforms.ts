import type {
  PlatformDelivery,
  PlatformLink,
} from '@/shared/api/generated/endpoints/release/release-records';

const PLATFORMS = ['Яндекс Музыка', 'VK Музыка', 'Звук', 'Spotify', 'Apple Music', 'YouTube Music'];

/** Where a release can be heard once it is out. */
export const listPlatformLinks = (releaseId: string): PlatformLink[] =>
  PLATFORMS.map((platform, index) => ({
    platform,
    url: `https://music-${index + 1}.example.com/${releaseId}`,
  }));

/** The first platforms get a release on the first day, the others on the last. */
export const listDeliveries = (firstDay: string, lastDay = firstDay): PlatformDelivery[] =>
  PLATFORMS.map((platform, index) => ({
    platform,
    shippedOn: (index < 4 ? firstDay : lastDay).slice(0, 10),
    info: null,
  }));
