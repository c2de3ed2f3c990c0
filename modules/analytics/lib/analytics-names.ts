/** By the codes of the platforms' reports, in lower case. */
export const PLATFORM_NAMES: Readonly<Record<string, string>> = {
  yandex: 'Яндекс Музыка',
  yandex_music: 'Яндекс Музыка',
  vk: 'VK Музыка',
  vk_music: 'VK Музыка',
  umavk: 'VK Музыка',
  vkclips: 'VK Клипы',
  ok: 'Одноклассники',
  umaok: 'Одноклассники',
  mts: 'КИОН Музыка',
  mts_music: 'КИОН Музыка',
  zvuk: 'Звук',
  zvooq: 'Звук',
  sber_zvuk: 'Звук',
  sberzvuk: 'Звук',
  apple: 'Apple Music',
  apple_music: 'Apple Music',
  itunes: 'iTunes',
  spotify: 'Spotify',
  youtube: 'YouTube Music',
  youtube_music: 'YouTube Music',
  deezer: 'Deezer',
  tidal: 'Tidal',
  amazon: 'Amazon Music',
  tiktok: 'TikTok',
  instagram: 'Instagram',
  facebook: 'Facebook',
  napster: 'Napster',
  anghami: 'Anghami',
  boom: 'BOOM',
  sound: 'SoundCloud',
  soundcloud: 'SoundCloud',
};

/**
 * Also a marker: `describeCountries` compares labels with this constant, so that unknown listeners
 * are never named as the leading country.
 */
export const UNKNOWN_COUNTRY = 'Неизвестно';

/** By ISO 3166 alpha-2 codes. */
export const COUNTRY_NAMES: Readonly<Record<string, string>> = {
  RU: 'Россия',
  BY: 'Беларусь',
  KZ: 'Казахстан',
  UA: 'Украина',
  UZ: 'Узбекистан',
  KG: 'Кыргызстан',
  TJ: 'Таджикистан',
  TM: 'Туркменистан',
  AM: 'Армения',
  AZ: 'Азербайджан',
  GE: 'Грузия',
  MD: 'Молдова',
  LV: 'Латвия',
  LT: 'Литва',
  EE: 'Эстония',
  US: 'США',
  CA: 'Канада',
  MX: 'Мексика',
  BR: 'Бразилия',
  AR: 'Аргентина',
  DE: 'Германия',
  FR: 'Франция',
  GB: 'Великобритания',
  IT: 'Италия',
  ES: 'Испания',
  PT: 'Португалия',
  NL: 'Нидерланды',
  BE: 'Бельгия',
  CH: 'Швейцария',
  AT: 'Австрия',
  SE: 'Швеция',
  NO: 'Норвегия',
  DK: 'Дания',
  FI: 'Финляндия',
  PL: 'Польша',
  CZ: 'Чехия',
  SK: 'Словакия',
  HU: 'Венгрия',
  RO: 'Румыния',
  BG: 'Болгария',
  GR: 'Греция',
  RS: 'Сербия',
  HR: 'Хорватия',
  SI: 'Словения',
  IE: 'Ирландия',
  IS: 'Исландия',
  TR: 'Турция',
  IL: 'Израиль',
  AE: 'ОАЭ',
  SA: 'Саудовская Аравия',
  EG: 'Египет',
  ZA: 'ЮАР',
  NG: 'Нигерия',
  JP: 'Япония',
  KR: 'Южная Корея',
  CN: 'Китай',
  HK: 'Гонконг',
  TW: 'Тайвань',
  IN: 'Индия',
  ID: 'Индонезия',
  TH: 'Таиланд',
  VN: 'Вьетнам',
  MY: 'Малайзия',
  SG: 'Сингапур',
  PH: 'Филиппины',
  AU: 'Австралия',
  NZ: 'Новая Зеландия',
};

/** Other names that the reports use, in upper case. */
export const COUNTRY_ALIASES: Readonly<Record<string, string>> = {
  UNKNOWN: UNKNOWN_COUNTRY,
  'РЕСПУБЛИКА МОЛДОВА': 'Молдова',
  ТУРКМЕНИЯ: 'Туркменистан',
  КИРГИЗИЯ: 'Кыргызстан',
  'РЕСПУБЛИКА КОРЕЯ': 'Южная Корея',
};

/**
 * Up to this length a key without Cyrillic letters counts as a code, which allows for codes of two
 * and three letters.
 */
const CODE_MAX_LENGTH = 3;

/** Keys come from outside: "constructor" has no name here. */
const findName = (names: Readonly<Record<string, string>>, key: string): string | undefined =>
  Object.hasOwn(names, key) ? names[key] : undefined;

/**
 * Looks among the codes first, then among the aliases, and otherwise shows what the report wrote.
 * Both tables have their keys in upper case, so one `toUpperCase` serves them: ` ru ` becomes
 * `RU`, and `республика корея` is found among the aliases.
 */
export function getCountryName(key: string): string {
  const name = key.trim();
  // Without this a blank key would come back as an empty label.
  if (!name) return UNKNOWN_COUNTRY;
  const code = name.toUpperCase();
  const known = findName(COUNTRY_NAMES, code) ?? findName(COUNTRY_ALIASES, code);
  if (known) return known;
  // `xk` is taken for a code and becomes `XK`. `Kosovo` is too long and `Чад` is a Russian name of
  // three letters, so both stay as written. The letter ё is listed apart because it lies outside
  // the range а–я.
  return name.length <= CODE_MAX_LENGTH && !/[а-яё]/i.test(name) ? code : name;
}

/**
 * The trimmed, lower-case form only serves the lookup: ` Yandex_Music ` finds `yandex_music`. A
 * platform that isn't in the table gets its key back untouched, spaces included.
 */
export const getPlatformName = (key: string): string =>
  findName(PLATFORM_NAMES, key.trim().toLowerCase()) ?? key;
