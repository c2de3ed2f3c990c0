/** The keys of both layouts, row by row: each Russian letter stands where its Latin key does. */
const RUSSIAN_KEYS = 'йцукенгшщзхъ' + 'фывапролджэ' + 'ячсмитьбю' + 'ё';
const LATIN_KEYS = 'qwertyuiop[]' + "asdfghjkl;'" + 'zxcvbnm,.' + '`';
const SHIFTED_LATIN_KEYS = 'QWERTYUIOP{}' + 'ASDFGHJKL:"' + 'ZXCVBNM<>' + '~';

const pairKeys = (russian: string, latin: string) =>
  [...russian].map((letter, index) => [letter, latin.charAt(index)] as const);

const LATIN_BY_RUSSIAN = new Map([
  ...pairKeys(RUSSIAN_KEYS, LATIN_KEYS),
  ...pairKeys(RUSSIAN_KEYS.toUpperCase(), SHIFTED_LATIN_KEYS),
]);

/** The text as the same keys write it in the Latin layout, for passwords typed in the Russian one. */
export const toLatinLayout = (text: string): string =>
  Array.from(text, (character) => LATIN_BY_RUSSIAN.get(character) ?? character).join('');
