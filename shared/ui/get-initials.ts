/** The first letters of a name's first and last words. */
export function getInitials(name: string): string {
  const words = name.split(/\s+/).filter(Boolean);
  const ends = words.length > 1 ? [words[0], words.at(-1)] : words;
  const initials = ends.map((word) => [...word!][0]).join('');
  return initials.toLocaleUpperCase('ru-RU') || '·';
}
