/*
 * Turns the many spellings of a platform's name into one key. The table of aliases is turned round
 * into a map once, getPlatformGlyphKey normalises a name and looks it up there, and
 * getChartPlatform lets only three of those keys through.
 */
import type { ChartPlatform } from '@/shared/theme/palettes';
import type { PlatformGlyphKey } from '@/shared/ui/icons/platform-glyphs';

/** Names as they look once normalised; analytics codes, display names and older names alike. */
const PLATFORM_ALIASES = {
  yandex: ['yandex', 'yandexmusic', 'яндекс', 'яндексмузыка'],
  vk: ['vk', 'vkmusic', 'umavk', 'vkclips', 'вконтакте', 'vkмузыка', 'вкмузыка', 'vkклипы', 'boom'],
  apple: ['apple', 'applemusic', 'itunes'],
  spotify: ['spotify'],
  zvuk: ['zvuk', 'zvooq', 'sberzvuk', 'звук', 'сберзвук'],
  kion: ['mts', 'mtsmusic', 'kion', 'кионмузыка', 'мтсмузыка'],
  youtubemusic: ['youtube', 'youtubemusic'],
  deezer: ['deezer'],
  tidal: ['tidal'],
  amazonmusic: ['amazon', 'amazonmusic'],
  tiktok: ['tiktok'],
  soundcloud: ['sound', 'soundcloud'],
} satisfies Partial<Record<PlatformGlyphKey, string[]>>;

type RecognisedPlatform = keyof typeof PLATFORM_ALIASES;

/**
 * An alias that stood under two keys would lead to the later one.
 */
const KEY_BY_ALIAS = new Map(
  Object.entries(PLATFORM_ALIASES).flatMap(([key, aliases]) =>
    aliases.map((alias) => [alias, key as RecognisedPlatform]),
  ),
);

export function getPlatformGlyphKey(name: string): RecognisedPlatform | null {
  // "Яндекс.Музыка" becomes "яндексмузыка". An alias with a capital, blank or sign could never
  // match. The ё is named apart because it lies outside the range а-я.
  const alias = name.toLowerCase().replace(/[^a-zа-яё0-9]/g, '');
  return KEY_BY_ALIAS.get(alias) ?? null;
}

export function getChartPlatform(name: string): ChartPlatform | null {
  const key = getPlatformGlyphKey(name);
  return key === 'yandex' || key === 'vk' || key === 'apple' ? key : null;
}
