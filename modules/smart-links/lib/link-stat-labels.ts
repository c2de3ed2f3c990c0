/**
 * Turns the keys that links and their statistics use for platforms, devices, traffic sources and
 * countries into names to show. Each getter pairs one table with readLabel, which falls back to
 * the key, so a key that is new to the app still shows as something readable. Countries take one
 * more step: a code of two capital letters also gets its flag, computed from the letters and not
 * stored in the table.
 */
const LINK_PLATFORM_TITLES: Readonly<Record<string, string>> = {
  yandexafisha: 'Яндекс Афиша',
  kassir: 'Kassir.ru',
  ticketland: 'Ticketland',
  mtslive: 'МТС Live',
  radario: 'Radario',
  timepad: 'Timepad',
  qtickets: 'Qtickets',
  intickets: 'Intickets',
  tickets: 'Билеты',
  yandex: 'Яндекс Музыка',
  vk: 'VK Музыка',
  zvuk: 'Звук',
  apple: 'Apple Music',
  spotify: 'Spotify',
  youtube: 'YouTube',
  youtubemusic: 'YouTube Music',
  soundcloud: 'SoundCloud',
  deezer: 'Deezer',
  tidal: 'TIDAL',
  amazonmusic: 'Amazon Music',
  shazam: 'Shazam',
  bandcamp: 'Bandcamp',
  telegram: 'Telegram',
  instagram: 'Instagram',
  tiktok: 'TikTok',
  x: 'X (Twitter)',
};

const LINK_DEVICE_LABELS: Readonly<Record<string, string>> = {
  mobile: 'Телефон',
  desktop: 'Компьютер',
  tablet: 'Планшет',
  other: 'Другое',
};

/**
 * Kept apart from the platforms because the same key can mean something else as a source: "vk" is
 * the network here and the music service there, and "yandex" differs in the same way.
 */
const LINK_SOURCE_LABELS: Readonly<Record<string, string>> = {
  direct: 'Прямые переходы',
  telegram: 'Telegram',
  vk: 'VK',
  tiktok: 'TikTok',
  instagram: 'Instagram',
  youtube: 'YouTube',
  x: 'X (Twitter)',
  facebook: 'Facebook',
  whatsapp: 'WhatsApp',
  ok: 'Одноклассники',
  dzen: 'Дзен',
  yandex: 'Яндекс',
  google: 'Google',
  threads: 'Threads',
  snapchat: 'Snapchat',
  pinterest: 'Pinterest',
  reddit: 'Reddit',
  discord: 'Discord',
  twitch: 'Twitch',
  linktree: 'Linktree',
  bandlink: 'BandLink',
  vuduvu: 'Dorudi',
  search: 'Поиск',
  qr: 'QR-код',
  email: 'Email',
  sms: 'SMS',
  bio: 'Био',
  line: 'LINE',
};

/** By ISO 3166-1 alpha-2 codes. */
const LINK_COUNTRY_NAMES: Readonly<Record<string, string>> = {
  RU: 'Россия',
  BY: 'Беларусь',
  UA: 'Украина',
  KZ: 'Казахстан',
  UZ: 'Узбекистан',
  KG: 'Кыргызстан',
  TJ: 'Таджикистан',
  TM: 'Туркменистан',
  AZ: 'Азербайджан',
  AM: 'Армения',
  GE: 'Грузия',
  MD: 'Молдова',
  DE: 'Германия',
  US: 'США',
  GB: 'Великобритания',
  FR: 'Франция',
  IT: 'Италия',
  ES: 'Испания',
  PL: 'Польша',
  TR: 'Турция',
  IL: 'Израиль',
  AE: 'ОАЭ',
  NL: 'Нидерланды',
  CZ: 'Чехия',
  LV: 'Латвия',
  LT: 'Литва',
  EE: 'Эстония',
  FI: 'Финляндия',
  SE: 'Швеция',
  RS: 'Сербия',
  BG: 'Болгария',
  CY: 'Кипр',
  TH: 'Таиланд',
  ID: 'Индонезия',
  VN: 'Вьетнам',
  CN: 'Китай',
  JP: 'Япония',
  KR: 'Корея',
  IN: 'Индия',
  BR: 'Бразилия',
  CA: 'Канада',
  AU: 'Австралия',
  MX: 'Мексика',
  AR: 'Аргентина',
  PT: 'Португалия',
  GR: 'Греция',
  AT: 'Австрия',
  CH: 'Швейцария',
};

/** A key without a row names itself. */
const readLabel = (labels: Readonly<Record<string, string>>, key: string): string =>
  Object.hasOwn(labels, key) ? labels[key]! : key;

/**
 * Also names the platforms in the link editor, so a changed title shows up there as well as in the
 * statistics.
 */
export const getPlatformTitle = (key: string): string => readLabel(LINK_PLATFORM_TITLES, key);

export const getDeviceLabel = (key: string): string => readLabel(LINK_DEVICE_LABELS, key);

export const getSourceLabel = (key: string): string => readLabel(LINK_SOURCE_LABELS, key);

/** Two of these signs, one for each letter of a country's code, make its flag. */
const FLAG_LETTER_A = 0x1f1e6;

/**
 * Each letter is moved by its distance from A. For "DE", D is 3 and E is 4 places on, which gives
 * 0x1F1E9 and 0x1F1EA, drawn together as one flag. These lie above 0xFFFF, so String.fromCharCode
 * would cut them off. Other signs than A to Z would land outside the flag letters, so the caller
 * checks the code first.
 */
const toFlag = (code: string): string =>
  [...code]
    .map((letter) => String.fromCodePoint(FLAG_LETTER_A + letter.charCodeAt(0) - 'A'.charCodeAt(0)))
    .join('');

/**
 * A code without a name is still returned: "XX" gives its two flag letters and "XX", while "ru"
 * and an empty code come back unchanged.
 */
export function getCountryLabel(code: string): string {
  const name = readLabel(LINK_COUNTRY_NAMES, code);
  // The pattern is anchored at both ends, so a longer key that merely contains two capitals gets
  // no flag.
  return /^[A-Z]{2}$/.test(code) ? `${toFlag(code)} ${name}` : name;
}
