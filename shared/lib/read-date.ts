/** The moment that a server's text names, or null when there is none to read. */
export function readDate(text: string | null | undefined): Date | null {
  const date = new Date(text ?? '');
  return Number.isNaN(date.getTime()) ? null : date;
}

/** A date as its format writes it; one that can't be read is an empty text. */
export function formatDate(
  text: string | null | undefined,
  format: (date: Date) => string,
): string {
  const date = readDate(text);
  return date ? format(date) : '';
}
