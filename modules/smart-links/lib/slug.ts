export const SLUG_MIN_LENGTH = 3;
export const SLUG_MAX_LENGTH = 64;

/** Lower-case letters only: whoever has others lower-cases them first. */
export const SLUG_SIGNS = /^[a-z0-9-]+$/;

const LATIN_LETTERS: Readonly<Record<string, string>> = {
  а: 'a',
  б: 'b',
  в: 'v',
  г: 'g',
  д: 'd',
  е: 'e',
  ё: 'e',
  ж: 'zh',
  з: 'z',
  и: 'i',
  й: 'y',
  к: 'k',
  л: 'l',
  м: 'm',
  н: 'n',
  о: 'o',
  п: 'p',
  р: 'r',
  с: 's',
  т: 't',
  у: 'u',
  ф: 'f',
  х: 'h',
  ц: 'c',
  ч: 'ch',
  ш: 'sh',
  щ: 'sch',
  ъ: '',
  ы: 'y',
  ь: '',
  э: 'e',
  ю: 'yu',
  я: 'ya',
};

/** The address that a title suggests; it may be too short to be one. */
export const slugifyTitle = (title: string): string =>
  title
    .toLowerCase()
    .replace(/[а-яё]/g, (letter) => LATIN_LETTERS[letter] ?? '')
    .replace(/[^a-z0-9-]+/g, '-')
    .replace(/-+/g, '-')
    .replace(/^-|-$/g, '')
    .slice(0, SLUG_MAX_LENGTH);

/** The form in which an address is compared, checked and saved. */
export const normalizeSlug = (slug: string): string => slug.trim().toLowerCase();

export const isSlugWellFormed = (slug: string): boolean =>
  slug.length >= SLUG_MIN_LENGTH && slug.length <= SLUG_MAX_LENGTH && SLUG_SIGNS.test(slug);
