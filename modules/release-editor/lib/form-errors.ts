/*
 * Turns the form's errors into one sentence, naming only the most pressing kind: missing draft
 * fields, then tracks by number, then anything else.
 */
import type { FieldErrors } from 'react-hook-form';

import type { ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';

const REQUIRED_FIELDS = [
  ['type', 'тип'],
  ['name', 'название'],
  ['genreId', 'жанр'],
  ['releaseDate', 'дата релиза'],
] as const;

/** Sums up what keeps the form from being saved. */
export function describeFormErrors(errors: FieldErrors<ReleaseEditorValues>): string | null {
  // The words follow this list's order, whatever order the errors came in.
  const missing = REQUIRED_FIELDS.filter(([field]) => errors[field]).map(([, word]) => word);
  if (missing.length > 0) return `Для черновика не хватает: ${missing.join(', ')}`;

  // The list has holes where tracks are right.
  const trackErrors: unknown[] = Array.isArray(errors.tracks) ? Array.from(errors.tracks) : [];
  // Numbers count from one: errors at indexes 0 and 2 give `1, 3`.
  const trackNumbers = trackErrors.flatMap((error, index) => (error ? [index + 1] : []));
  if (trackNumbers.length > 0) return `Исправьте поля в треках: ${trackNumbers.join(', ')}`;

  return Object.keys(errors).length > 0 ? 'Исправьте поля, отмеченные красным' : null;
}
