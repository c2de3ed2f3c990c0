import type {
  PlatformDelivery,
  PlatformGroup,
  PlatformLink,
} from '@/shared/api/generated/endpoints/release/release-records';

type Row = [id: number, title: string, isRussian: boolean];

const makeGroup = (title: string, ...rows: Row[]): PlatformGroup => ({
  title,
  platforms: rows.map(([id, name, isRussian]) => ({ id, title: name, isRussian })),
});

/** The editor knows 20, 22 and 72 by their numbers. */
export const PLATFORM_GROUPS: PlatformGroup[] = [
  makeGroup(
    'Музыкальные сервисы',
    [22, 'Яндекс Музыка', true],
    [72, 'VK Музыка', true],
    [31, 'Звук', true],
    [11, 'Spotify', false],
    [20, 'Apple Music', false],
    [14, 'YouTube Music', false],
    [12, 'Deezer', false],
    [33, 'МТС Музыка', true],
  ),
  makeGroup(
    'Соцсети и видео',
    [73, 'Одноклассники', true],
    [41, 'TikTok', false],
    [42, 'Instagram', false],
  ),
];

/** The ones that get every release. */
const MAIN_PLATFORMS = PLATFORM_GROUPS[0]!.platforms.slice(0, 6).map(({ title }) => title);

export const RUSSIAN_PLATFORM_IDS = PLATFORM_GROUPS.flatMap(({ platforms }) => platforms)
  .filter(({ isRussian }) => isRussian)
  .map(({ id }) => id);

/** Where a release can be heard once it is out. */
export const listPlatformLinks = (releaseId: string): PlatformLink[] =>
  MAIN_PLATFORMS.map((platform, index) => ({
    platform,
    url: `https://music-${index + 1}.example.com/${releaseId}`,
  }));

/** The first platforms get a release on the first day, the others on the last. */
export const listDeliveries = (firstDay: string, lastDay = firstDay): PlatformDelivery[] =>
  MAIN_PLATFORMS.map((platform, index) => ({
    platform,
    shippedOn: (index < 4 ? firstDay : lastDay).slice(0, 10),
    info: null,
  }));
