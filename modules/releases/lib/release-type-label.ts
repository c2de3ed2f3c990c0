const LABELS: ReadonlyMap<string, string> = new Map([
  ['0', 'Альбом'],
  ['album', 'Альбом'],
  ['1', 'Сингл'],
  ['single', 'Сингл'],
  ['2', 'EP'],
  ['ep', 'EP'],
  ['compilation', 'Сборник'],
]);

/** The name of a release type that comes as a number or as a word. */
export const getReleaseTypeLabel = (type: number | string | null | undefined): string | null =>
  LABELS.get(String(type).toLowerCase()) ?? null;
