import { toPremoderationNotes } from '@/modules/releases/lib/premoderation-notes';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';
import { ApiError, getRequestErrorMessage } from '@/shared/api/http-client';
import { isObject } from '@/shared/lib/unknown-value';

/** What the automatic checks found, when it was they that refused a request and they say why. */
export function getPremoderationResults(error: unknown): PremoderationCheck[] | null {
  const data = error instanceof ApiError ? error.data : null;
  if (!isObject(data) || data.code !== 'PREMODERATION_FAILED' || !isObject(data.details)) {
    return null;
  }
  const { results } = data.details;
  const checks = (Array.isArray(results) ? results.filter(isObject) : []) as PremoderationCheck[];
  return toPremoderationNotes(checks).length > 0 ? checks : null;
}

/** The choice of platforms can't be told to the server yet; the message says why. */
export class UnknownPlatformsError extends Error {}

export function describeSaveError(error: unknown): string {
  if (error instanceof UnknownPlatformsError) return error.message;
  const refusals = toPremoderationNotes(getPremoderationResults(error) ?? [])
    .filter(({ severity }) => severity === 'error')
    .map(({ message }) => message);
  return (
    refusals.join('\n') ||
    getRequestErrorMessage(error, 'Не удалось сохранить релиз. Попробуйте ещё раз.')
  );
}
