import type { PublicProfile } from '@/shared/api/generated/endpoints/public-profile/public-profile';
import { ENV } from '@/shared/config/env';
import { isObject } from '@/shared/lib/unknown-value';
import { PLATFORM_GLYPHS, type PlatformGlyphKey } from '@/shared/ui/icons/platform-glyphs';

/** One of a member's links, fit to be shown and opened. */
export type ProfileLink = {
  title: string;
  url: string;
  /** The short form of `url`. */
  address: string;
  isSmartLink: boolean;
};

const ADDRESS_LENGTH = 42;

/** The older stored form has keys in place of titles. */
const KEY_TITLES = new Map([
  ['instagram', 'Instagram'],
  ['vk', 'VKontakte'],
  ['youtube', 'YouTube'],
  ['telegram', 'Telegram'],
]);

const WEB_SCHEME = /^https?:\/\//i;
const SCHEME = /^[a-z][a-z\d+.-]*:/i;
const BARE_HOST = /^[\w-]+(?:\.[\w-]+)+(?=[/?#]|$)/;

/** What opens an address would skip blanks and control signs, so they can't hide a scheme here. */
function cleanUrl(given: string): string | null {
  const url = given.replace(/[\u0000-\u0020\u007f]/g, '');
  if (WEB_SCHEME.test(url)) return url;
  if (SCHEME.test(url)) return null;
  if (url.startsWith('//')) return `https:${url}`;
  return BARE_HOST.test(url) ? `https://${url}` : null;
}

function describeAddress(url: string): string {
  const [host, ...path] = url
    .replace(WEB_SCHEME, '')
    .replace(/[?#].*$/s, '')
    .split('/');
  return [host, path.join('/').replace(/\/$/, '')]
    .filter(Boolean)
    .join('/')
    .replace(/^www\./, '')
    .slice(0, ADDRESS_LENGTH);
}

function toProfileLink(title: unknown, address: unknown): ProfileLink[] {
  const name = typeof title === 'string' ? title.trim() : '';
  const url = typeof address === 'string' ? cleanUrl(address) : null;
  if (!name || !url) return [];
  const isSmartLink = ENV.smartLinkDomains.some((domain) => url.toLowerCase().includes(domain));
  return [{ title: name, url, address: describeAddress(url), isSmartLink }];
}

/** The links that can be opened, in the member's order. */
export function getProfileLinks(socialLinks: PublicProfile['socialLinks']): ProfileLink[] {
  if (Array.isArray(socialLinks)) {
    return socialLinks.flatMap((link) => toProfileLink(link?.title, link?.url));
  }
  if (!isObject(socialLinks)) return [];
  return Object.entries(socialLinks).flatMap(([key, url]) =>
    toProfileLink(KEY_TITLES.get(key) ?? key, url),
  );
}

type LinkGlyph = {
  path: string;
  /** Makes all marks look equally heavy. */
  scale: number;
};

/** A domain with all below it. */
const at = (...domains: string[]) =>
  new RegExp(`(^|\\.)(${domains.join('|').replaceAll('.', '\\.')})$`);

/** The first that matches a host gives its mark. */
const GLYPH_RULES: [hosts: RegExp, key: PlatformGlyphKey, scale: number][] = [
  [/(^|\.)music\.yandex\./, 'yandex', 1.08],
  [at('vk.com', 'vk.ru', 'vkontakte.ru'), 'vk', 0.8],
  [at('zvuk.com'), 'zvuk', 0.82],
  [at('music.mts.ru', 'kion.ru'), 'kion', 1],
  [/^(music|itunes)\.apple\.com$/, 'apple', 0.78],
  [at('spotify.com'), 'spotify', 0.84],
  [/^music\.youtube\.com$/, 'youtubemusic', 0.84],
  [at('youtube.com', 'youtu.be'), 'youtube', 0.86],
  [at('deezer.com', 'deezer.page.link'), 'deezer', 0.82],
  [at('tidal.com'), 'tidal', 0.95],
  [/^music\.amazon\./, 'amazonmusic', 1],
  [at('soundcloud.com'), 'soundcloud', 1],
  [at('shazam.com'), 'shazam', 0.84],
  [at('tiktok.com'), 'tiktok', 0.88],
  [at('t.me', 'telegram.me'), 'telegram', 1],
  [at('instagram.com'), 'instagram', 1],
  [at('x.com', 'twitter.com'), 'x', 0.86],
  [at('discord.gg', 'discord.com'), 'discord', 0.9],
  [at('twitch.tv'), 'twitch', 0.88],
  [at('github.com'), 'github', 0.85],
  [/^/, 'globe', 1],
];

/** The mark of the service that a link leads to, else a globe. */
export function getLinkGlyph({ url }: Pick<ProfileLink, 'url'>): LinkGlyph {
  const [host = ''] = url.replace(WEB_SCHEME, '').split(/[/?#]/);
  const name = host.replace(/^www\./, '').toLowerCase();
  const [, key, scale] = GLYPH_RULES.find(([hosts]) => hosts.test(name))!;
  return { path: PLATFORM_GLYPHS[key], scale };
}
