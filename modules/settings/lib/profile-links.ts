import type { SocialLink } from '@/shared/api/generated/endpoints/user/user';
import { ENV } from '@/shared/config/env';
import {
  isWebAddress,
  readWebAddress,
  withProtocol,
  WRONG_ADDRESS,
} from '@/shared/lib/web-address';

export const LINK_TITLE_MAX_LENGTH = 50;
const DESCRIPTION_LENGTH = 42;

/** One of the member's links while they edit it. */
export type EditableLink = SocialLink & {
  /** Of this device alone. */
  id: string;
  /** The title follows the address until the member types one. */
  isTitleAutomatic: boolean;
  /** What is wrong with the address. */
  error: string | null;
};

let linkCount = 0;

export function createEditableLink(given: Partial<EditableLink> = {}): EditableLink {
  linkCount += 1;
  return {
    id: `link-${linkCount}`,
    title: '',
    url: '',
    isTitleAutomatic: true,
    error: null,
    ...given,
  };
}

const SERVICE_TITLES: [title: string, ...hosts: string[]][] = [
  ['Telegram', 't.me', 'telegram.me'],
  ['VK', 'vk.com', 'vk.ru'],
  ['YouTube', 'youtube.com', 'youtu.be'],
  ['Instagram', 'instagram.com'],
  ['X', 'twitter.com', 'x.com'],
  ['Spotify', 'spotify.com'],
  ['SoundCloud', 'soundcloud.com'],
  ['Apple Music', 'music.apple.com'],
  ['Яндекс Музыка', 'music.yandex.ru', 'music.yandex.com'],
  ['TikTok', 'tiktok.com'],
  ['Discord', 'discord.gg', 'discord.com'],
  ['Twitch', 'twitch.tv'],
  ['GitHub', 'github.com'],
];

/** The address on one line. */
export function describeLinkAddress(address: string): string {
  const read = readWebAddress(address);
  return read ? (read.host + read.path).slice(0, DESCRIPTION_LENGTH) : address.trim();
}

/** The title that an address suggests. */
export function getLinkTitle(address: string): string {
  const lowerCased = address.toLowerCase();
  if (ENV.smartLinkDomains.some((domain) => lowerCased.includes(domain))) return 'Смарт-ссылка';
  const host = readWebAddress(address)?.host ?? '';
  const service = SERVICE_TITLES.find(([, ...hosts]) =>
    hosts.some((known) => host === known || host.endsWith(`.${known}`)),
  );
  return service?.[0] ?? host.slice(0, LINK_TITLE_MAX_LENGTH);
}

export const changeLinkUrl = (link: EditableLink, url: string): EditableLink => ({
  ...link,
  url,
  title: link.isTitleAutomatic ? url.trim() && getLinkTitle(url) : link.title,
  error: null,
});

/** The link as it can be saved, or with what is wrong. */
export function formatLinkUrl(link: EditableLink): EditableLink {
  if (!link.url.trim()) return { ...link, url: '', error: null };
  return isWebAddress(link.url)
    ? { ...link, url: withProtocol(link.url), error: null }
    : { ...link, error: WRONG_ADDRESS };
}
