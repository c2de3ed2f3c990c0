export const DEFAULT_TITLE_LANGUAGE = 'ru';

export type TitleLanguage = { value: string; label: string; nativeName?: string };

export const TITLE_LANGUAGE_OPTIONS: readonly TitleLanguage[] = [
  { value: 'ru', label: 'Русский' },
  { value: 'en', label: 'Английский', nativeName: 'English' },
  { value: 'ar', label: 'Арабский', nativeName: 'العربية' },
  { value: 'hy', label: 'Армянский', nativeName: 'Հայերեն' },
  { value: 'es', label: 'Испанский', nativeName: 'Español' },
  { value: 'it', label: 'Итальянский', nativeName: 'Italiano' },
  { value: 'zh', label: 'Китайский', nativeName: '中文' },
  { value: 'ko', label: 'Корейский', nativeName: '한국어' },
  { value: 'de', label: 'Немецкий', nativeName: 'Deutsch' },
  { value: 'pt', label: 'Португальский', nativeName: 'Português' },
  { value: 'fr', label: 'Французский', nativeName: 'Français' },
  { value: 'ja', label: 'Японский', nativeName: '日本語' },
];

const KANA = /[\u3040-\u30FF]/u;
const ACCENTED_LATIN = /[\u00C0-\u00D6\u00D8-\u00F6\u00F8-\u024F]/u;

const SCRIPTS: readonly (readonly [language: string, letter: RegExp])[] = [
  ['ru', /[\u0400-\u04FF]/u],
  ['en', /[A-Za-z\u00C0-\u00D6\u00D8-\u00F6\u00F8-\u024F]/u],
  ['ko', /[\u1100-\u11FF\uAC00-\uD7AF]/u],
  ['ja', KANA],
  ['zh', /[\u4E00-\u9FFF]/u],
  ['ar', /[\u0600-\u06FF]/u],
  ['hy', /[\u0530-\u058F]/u],
];

/** "(Remix)" and the like say nothing about the language of the title before them. */
const BRACKETED_TAIL = /\s*[([][^()[\]]*[)\]]\s*$/;

/** The language that most letters of a title are written in, when they leave no doubt. */
export function detectTitleLanguage(title: string): string | null {
  const text = title.replace(BRACKETED_TAIL, '') || title;
  const chinese = KANA.test(text) ? 'ja' : 'zh';
  const counts = new Map<string, number>();
  for (const letter of text) {
    const script = SCRIPTS.find(([, letters]) => letters.test(letter))?.[0];
    const language = script === 'zh' ? chinese : script;
    if (language) counts.set(language, (counts.get(language) ?? 0) + 1);
  }

  const [first, second] = [...counts].sort(([, one], [, other]) => other - one);
  if (!first || first[1] === second?.[1]) return null;
  const [language] = first;
  // Accents tell that it is one of the Latin languages, but not which.
  return language === 'en' && ACCENTED_LATIN.test(text) ? null : language;
}
